// Fabric's native side: holds the tree that React commits. Nothing is laid out; every view reports one size.
import { INSETS, type Native, noop, SCREEN } from './device';

export type Fiber = { return: Fiber | null; memoizedProps?: { value?: unknown } | null };

type Props = Record<string, unknown>;

export type View = { tag: number; name: string; props: Props; fiber: Fiber; children: View[] };

const viewPackages: [RegExp, string][] = [
  [/^RNSVG/, 'react-native-svg'],
  [/^RNS/, 'react-native-screens'],
  [/^RNCSafeArea/, 'react-native-safe-area-context'],
  [/^RNCWebView/, 'react-native-webview'],
  [/^RNGestureHandler/, 'react-native-gesture-handler'],
  [/^RNPdfRenderer/, 'react-native-pdf-renderer'],
  [/^(RCT|Android|ModalHostView)/, 'react-native'],
];

const flatten = (views: View[], childrenOf = (view: View) => view.children, found: View[] = []) => {
  for (const view of views) {
    found.push(view);
    flatten(childrenOf(view), childrenOf, found);
  }
  return found;
};

export const textOf = (view: View): string =>
  view.name === 'RCTRawText' ? String(view.props.text) : view.children.map(textOf).join('');

const isHidden = ({ props }: View) => props.display === 'none' || props.activityState === 0;

const visibleChildren = ({ name, children }: View) =>
  (name === 'RNSScreenStack' ? children.slice(-1) : children).filter((child) => !isHidden(child));

const clone = (view: View, props: Props = {}, children = [...view.children]) => ({
  ...view,
  props: { ...view.props, ...props },
  children,
});

export const createViewTree = ({ device, fault, setTimeout, said, host }: Native, linked: Set<string>) => {
  let roots: View[] = [];
  let parents = new Map<number, View>();
  let dispatch: (fiber: Fiber, type: string, event: object) => void = noop;
  const measured = new Set<number>();
  let liveTexts = new Map<number, string>();

  const send = (view: View, type: string, event: object = {}) =>
    dispatch(view.fiber, type, { target: view.tag, ...event });

  const reportLayout = (view: View) => {
    if (!view.props.onLayout || measured.has(view.tag)) return;
    measured.add(view.tag);
    const fills = view.name.includes('Scroll') || view.props.flex === 1;
    const layout = { x: 0, y: 0, width: SCREEN.width, height: fills ? SCREEN.height : 80 };
    setTimeout(() => send(view, 'topLayout', { layout }));
  };

  const reportInsets = (view: View) => {
    if (view.name !== 'RNCSafeAreaProvider' || measured.has(view.tag)) return;
    measured.add(view.tag);
    const frame = { x: 0, y: 0, width: SCREEN.width, height: SCREEN.height };
    setTimeout(() => send(view, 'topInsetsChange', { insets: INSETS, frame }));
  };

  /** TalkBack says by itself what changes in a live region, but not what a new one holds, whatever the role of its view. */
  const listen = (views: View[]) => {
    const regions = views.filter(({ props }) =>
      ['polite', 'assertive'].includes(String(props.accessibilityLiveRegion)),
    );
    const texts = new Map(regions.map((view) => [view.tag, textOf(view)]));
    for (const [tag, text] of texts)
      if (text && liveTexts.has(tag) && text !== liveTexts.get(tag)) said.push(text);
    liveTexts = texts;
  };

  const mount = (newRoots: View[]) => {
    roots = newRoots;
    parents = new Map();
    const views = flatten(roots);
    listen(views);
    for (const view of views) {
      reportInsets(view);
      reportLayout(view);
      for (const child of view.children) {
        parents.set(child.tag, view);
        if (child.name === 'RCTRawText' && !/Text|TSpan/.test(view.name)) {
          fault(`Text outside a text component: ${JSON.stringify(child.props.text)} in ${view.name}`);
        }
      }
    }
  };

  /** What is rendered in the background is mounted on the return, before JavaScript hears of that. */
  let latest: View[] = [];
  let latestWindow = 0;
  const commit = (window: number, newRoots: View[]) => {
    // The last activity's is still there for a moment, behind the new one's.
    if (window < latestWindow) return;
    latestWindow = window;
    latest = newRoots;
    if (host.isResumed) mount(latest);
    else host.whenResumed().then(() => mount(latest));
  };

  const createNode = (tag: number, name: string, _root: number, props: Props | null, fiber: Fiber): View => {
    const [, owner = ''] = viewPackages.find(([pattern]) => pattern.test(name)) ?? [];
    if (!linked.has(owner)) fault(`The build doesn't link the native view "${name}"`);
    // Before its page loads.
    if (name === 'RNCWebView' && props?.incognito) device.cookies.clear();
    return { tag, name, props: props ?? {}, fiber, children: [] };
  };

  const box = [0, 0, SCREEN.width, 100];
  const measure = (...values: unknown[]) => (values.at(-1) as (...box: number[]) => void)(...box, 0, 0);
  const windows = () =>
    flatten(roots)
      .filter(({ name }) => name.includes('ModalHostView'))
      .sort((a, b) => a.tag - b.tag);

  const ancestorsOf = (view: View): View[] => {
    const parent = parents.get(view.tag);
    return parent ? [parent, ...ancestorsOf(parent)] : [];
  };
  /** A window opens even in a hidden tree. It is empty then, and takes every touch. */
  const isEmpty = (window: View) => ancestorsOf(window).some(isHidden);

  const visible = () => {
    const front = windows().at(-1);
    if (!front) return flatten(roots, visibleChildren);
    return isEmpty(front) ? [] : flatten([front], visibleChildren);
  };

  return {
    send,
    all: () => flatten(roots),
    /** The open modal windows, the topmost last. */
    windows,
    /** What a finger can reach: the topmost window, else the screen on top. */
    visible,
    ancestorsOf,
    uiManager: {
      unstable_DefaultEventPriority: 0,
      unstable_DiscreteEventPriority: 1,
      unstable_ContinuousEventPriority: 2,
      unstable_IdleEventPriority: 3,
      unstable_getCurrentEventPriority: () => 0,
      registerEventHandler: (handler: typeof dispatch) => {
        dispatch = handler;
      },
      createNode,
      cloneNode: (view: View) => clone(view),
      cloneNodeWithNewProps: (view: View, props: Props) => clone(view, props),
      cloneNodeWithNewChildren: (view: View, children: View[] = []) => clone(view, {}, children),
      cloneNodeWithNewChildrenAndProps: (view: View, ...rest: [View[], Props] | [Props]) =>
        rest.length === 2 ? clone(view, rest[1], rest[0]) : clone(view, rest[0], []),
      createChildSet: () => [],
      appendChild: (parent: View, child: View) => parent.children.push(child),
      appendChildToSet: (set: View[], child: View) => set.push(child),
      completeRoot: commit,
      findShadowNodeByTag_DEPRECATED: (tag: number) => flatten(roots).find((view) => view.tag === tag),
      measure,
    },
    dom: {
      linkRootNode: () => ({}),
      isConnected: () => true,
      getParentNode: ({ tag }: View) => parents.get(tag)?.fiber,
      getChildNodes: ({ children = [] }: View) => children.map(({ fiber }) => fiber),
      getBoundingClientRect: () => box,
      measure,
      measureInWindow: measure,
      measureLayout: measure,
    },
  };
};
