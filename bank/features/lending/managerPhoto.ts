// A loan manager's portrait, drawn as a PNG so that the bank needs no image files.
import { crc32, deflateSync } from 'node:zlib';
import { HttpError, type Routes } from '../../server/http.ts';

const SIZE = 224;
/**
 * Each is red, green and blue in one number, eight bits apiece, which pixel takes apart again.
 */
const [BACKGROUND, HAIR, SKIN, JACKET] = [0xccdbf3, 0x5a3825, 0xf2c7a5, 0x0f2783];

/** Ellipses from back to front, in shares of the picture. */
const shapes = [
  { x: 0.5, y: 0.48, width: 0.24, height: 0.29, color: HAIR },
  { x: 0.5, y: 1.04, width: 0.4, height: 0.33, color: JACKET },
  { x: 0.5, y: 0.69, width: 0.08, height: 0.12, color: SKIN },
  { x: 0.5, y: 0.46, width: 0.165, height: 0.2, color: SKIN },
  { x: 0.44, y: 0.3, width: 0.15, height: 0.08, color: HAIR },
];

const pixel = (x: number, y: number) => {
  // The pixel is inside if its distance from the centre, measured in half-axes, is below 1. So
  // width and height are radii, not full extents.
  const isHit = (shape: (typeof shapes)[number]) =>
    Math.hypot((x / SIZE - shape.x) / shape.width, (y / SIZE - shape.y) / shape.height) < 1;
  // The list runs from back to front, so the last hit is the shape on top.
  const color = shapes.findLast(isHit)?.color ?? BACKGROUND;
  return [color >> 16, (color >> 8) & 0xff, color & 0xff];
};

/**
 * Four bytes with the highest first, as PNG wants them. The padding keeps small values whole: 224
 * becomes 000000e0.
 */
const uint32 = (value: number) => Buffer.from(value.toString(16).padStart(8, '0'), 'hex');

const chunk = (type: string, data: Buffer) => {
  // The checksum covers the type and the data but not the length, so those two are joined first.
  const body = Buffer.concat([Buffer.from(type), data]);
  return Buffer.concat([uint32(data.length), body, uint32(crc32(body))]);
};

const portrait = () => {
  const positions = [...Array(SIZE).keys()];
  // Each scanline starts with its filter type, 0.
  const scanlines = positions.flatMap((y) => [0, ...positions.flatMap((x) => pixel(x, y))]);
  // The order of chunks is fixed by PNG, and the colour format in the header must agree with the
  // three bytes that pixel gives.
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', Buffer.concat([uint32(SIZE), uint32(SIZE), Buffer.from([8, 2, 0, 0, 0])])),
    chunk('IDAT', deflateSync(Buffer.from(scanlines))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
};

export const managerPhotoRoutes = (): Routes => ({
  'GET /master/lib/manager_photos/:file': ({ param }) => {
    // Only this name has a picture. It is drawn anew for each request, and the browser may keep it
    // for an hour.
    if (param('file') !== 'triin_kuusk.png') throw new HttpError(404, 'No such photo');
    return new Response(portrait(), {
      headers: { 'content-type': 'image/png', 'cache-control': 'max-age=3600' },
    });
  },
});
