// The last step of a shaken bundle turns each module into minified code. Expo's serializer does it one by one, for more
// than half of a build's time; here several threads share the work.
const { once } = require('node:events');
const { createRequire } = require('node:module');
const { availableParallelism } = require('node:os');
const { isMainThread, parentPort, Worker } = require('node:worker_threads');

/** Each further thread loads the compiler for itself. */
const MOST_THREADS = 4;

const requireForExpo = createRequire(require.resolve('expo/metro-config'));
const requireStep = (name) => requireForExpo(`@expo/metro-config/build/serializer/${name}`);

const finish = async ({ source, transformOptions, ...module }) => {
  const { reconcileTransformSerializerPlugin } = requireStep('reconcileTransformSerializerPlugin');
  const finished = { ...module, getSource: () => Buffer.from(source) };
  const graph = { transformOptions, dependencies: new Map([[module.path, finished]]) };
  await reconcileTransformSerializerPlugin('', [], graph, {});
  return { output: finished.output, dependencies: finished.dependencies };
};

const finishModules = async (entry, preModules, graph, options) => {
  const report = requireForExpo('2g').events('bundle');
  const { transformOptions, dependencies } = graph;
  const total = dependencies.size;
  const waiting = dependencies.values();
  let current = 0;
  const finishSome = async () => {
    const worker = new Worker(__filename);
    for (const module of waiting) {
      const { path, output, dependencies: imports } = module;
      const source = module.getSource().toString();
      worker.postMessage({ path, output, dependencies: imports, source, transformOptions });
      const [finished] = await once(worker, 'message');
      Object.assign(module, finished);
      current += 1;
      report('finishing', { current, total });
    }
    await worker.terminate();
  };
  await Promise.all(Array.from({ length: Math.min(MOST_THREADS, availableParallelism()) }, finishSome));
  return [entry, preModules, graph, options];
};

if (isMainThread) {
  /** For a build whose modules all keep their side effects: then each can be finished without the others. */
  exports.withFastFinish = (config) => {
    const { treeShakeSerializer } = requireStep('treeShakeSerializerPlugin');
    const { withSerializerPlugins } = requireStep('withExpoSerializers');
    config.serializer.customSerializer = undefined;
    return withSerializerPlugins(config, [treeShakeSerializer, finishModules]);
  };
} else parentPort.on('message', async (module) => parentPort.postMessage(await finish(module)));
