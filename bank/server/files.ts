// Serves the built application: compressed, and with immutable caching for content-hashed files.
import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};
/**
 * The image formats other than SVG, and WOFF2, are compressed already, so another pass would cost
 * time and gain little.
 */
const compressible = new Set(['.html', '.js', '.css', '.json', '.svg', '.ttf']);

/**
 * Brotli's default quality is 11, which is far slower; here a request waits for the result.
 */
const brotliOptions = { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } };
const compressors = {
  br: (content: Buffer): Promise<Buffer> => promisify(brotliCompress)(content, brotliOptions),
  gzip: (content: Buffer): Promise<Buffer> => promisify(gzip)(content),
};
type Encoding = keyof typeof compressors;
/**
 * In order of preference: a browser that accepts both gets Brotli.
 */
const encodings: readonly Encoding[] = ['br', 'gzip'];

/**
 * Looks for at least 16 hexadecimal digits between a dot or hyphen and a dot, as in
 * `main-0123456789abcdef.js`. A match means that the content never changes under this name: both
 * `load` and the cache header rely on it.
 */
const hasHash = (path: string) => /[.-][0-9a-f]{16,}\./.test(path);

type File = { content: Buffer; etag: string; compressed: Map<Encoding, Promise<Buffer>> };

export const createFiles = (folder: string) => {
  const files = new Map<string, File>();

  // A hashed file is read from disk once. Any other is read for every request and gets a new
  // record with an empty `compressed`, so no compressed copy of an older version can be served. A
  // failed read counts as a missing file.
  const load = async (path: string) => {
    // The others may be replaced by a new version while the bank runs.
    const known = hasHash(path) ? files.get(path) : undefined;
    const content = known?.content ?? (await readFile(join(folder, path)).catch(() => undefined));
    if (!content) return undefined;
    const etag = `"${createHash('sha256').update(content).digest('base64url').slice(0, 22)}"`;
    const file = known ?? { content, etag, compressed: new Map() };
    files.set(path, file);
    return file;
  };

  const compress = ({ content, compressed }: File, encoding: Encoding) => {
    // The map holds the promise and not its result, so requests that arrive during the compression
    // share it.
    const result = compressed.get(encoding) ?? compressors[encoding](content);
    compressed.set(encoding, result);
    return result;
  };

  /** Undefined for a missing file. Paths without an extension are the application's routes. */
  return async (request: Request): Promise<Response | undefined> => {
    const address = normalize(new URL(request.url).pathname);
    const path = extname(address) ? address : '/index.html';
    const file = await load(path);
    if (!file) return undefined;

    const headers = new Headers({
      'content-type': types[extname(path)] ?? 'application/octet-stream',
      'cache-control': hasHash(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
      vary: 'accept-encoding',
      etag: file.etag,
    });
    // The tag is computed from the uncompressed content, so it is the same for every encoding, and
    // an unchanged file is answered before any compression.
    if (request.headers.get('if-none-match') === file.etag)
      return new Response(null, { status: 304, headers });

    const accepted = request.headers.get('accept-encoding') ?? '';
    const encoding = encodings.find((candidate) => accepted.includes(candidate));
    if (!encoding || !compressible.has(extname(path)))
      return new Response(new Uint8Array(file.content), { headers });
    // Set only here, since the response above sends the plain bytes.
    headers.set('content-encoding', encoding);
    return new Response(new Uint8Array(await compress(file, encoding)), { headers });
  };
};
