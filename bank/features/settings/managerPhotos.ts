// The managers' portraits, drawn as PNG images so that the bank needs no image files.
import { crc32, deflateSync } from 'node:zlib';
import { HttpError, type Routes } from '../../server/http.ts';

const SIZE = 224;

type Colors = Record<'background' | 'hair' | 'skin' | 'jacket', number>;

const photos = new Map<string, Colors>([
  ['triin_kuusk.png', { background: 0xccdbf3, hair: 0x5a3825, skin: 0xf2c7a5, jacket: 0x0f2783 }],
  ['helena_raudsepp.png', { background: 0xdde6c4, hair: 0xc58a3d, skin: 0xf6d3b8, jacket: 0x27493b }],
]);

/** Ellipses from back to front, in shares of the picture. */
const shapes = [
  { x: 0.5, y: 0.48, width: 0.24, height: 0.29, part: 'hair' },
  { x: 0.5, y: 1.04, width: 0.4, height: 0.33, part: 'jacket' },
  { x: 0.5, y: 0.69, width: 0.08, height: 0.12, part: 'skin' },
  { x: 0.5, y: 0.46, width: 0.165, height: 0.2, part: 'skin' },
  { x: 0.44, y: 0.3, width: 0.15, height: 0.08, part: 'hair' },
] as const;

/**
 * Takes the last ellipse that covers the point, which is the one in front. At (112, 112), the
 * middle, both the large hair ellipse and the face match, and the face wins with `skin`. At (0, 0)
 * nothing matches, which leaves the background.
 */
const pixel = (x: number, y: number, colors: Colors) => {
  const isHit = (shape: (typeof shapes)[number]) =>
    Math.hypot((x / SIZE - shape.x) / shape.width, (y / SIZE - shape.y) / shape.height) < 1;
  const color = colors[shapes.findLast(isHit)?.part ?? 'background'];
  // Red, green and blue, one byte each: 0xf2c7a5 gives 242, 199, 165.
  return [color >> 16, (color >> 8) & 0xff, color & 0xff];
};

/**
 * PNG wants four bytes, the highest first. Without the padding, 224 would be the single byte e0
 * instead of 00 00 00 e0.
 */
const uint32 = (value: number) => Buffer.from(value.toString(16).padStart(8, '0'), 'hex');

/**
 * The length counts the data alone, while the checksum covers the type as well. An empty chunk
 * such as IEND therefore still has a checksum.
 */
const chunk = (type: string, data: Buffer) => {
  const body = Buffer.concat([Buffer.from(type), data]);
  return Buffer.concat([uint32(data.length), body, uint32(crc32(body))]);
};

const portrait = (colors: Colors) => {
  const positions = [...Array(SIZE).keys()];
  // Each scanline starts with its filter type, 0.
  const scanlines = positions.flatMap((y) => [0, ...positions.flatMap((x) => pixel(x, y, colors))]);
  // The header has to agree with the scanlines: a change to `SIZE` reaches both, but a change to
  // the three bytes that `pixel` returns needs another header.
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', Buffer.concat([uint32(SIZE), uint32(SIZE), Buffer.from([8, 2, 0, 0, 0])])),
    chunk('IDAT', deflateSync(Buffer.from(scanlines))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
};

export const managerPhotoRoutes = (): Routes => ({
  'GET /master/lib/manager_photos/:file': ({ param }) => {
    // The name is only looked up in the map, so a new manager's photo needs an entry there. The
    // picture is drawn anew for each request, and a browser may keep it for an hour.
    const colors = photos.get(param('file'));
    if (!colors) throw new HttpError(404, 'No such photo');
    return new Response(portrait(colors), {
      headers: { 'content-type': 'image/png', 'cache-control': 'max-age=3600' },
    });
  },
});
