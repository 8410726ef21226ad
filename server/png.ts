import { crc32, deflateSync } from 'node:zlib';

/** Encodes rows of pixels as a PNG. A pixel is one byte of grey (0 is black) or three of RGB. */
export function png(width: number, height: number, pixels: Uint8Array): Buffer {
  const line = pixels.length / height;
  const lines = Buffer.alloc((line + 1) * height);
  for (let y = 0; y < height; y++) {
    // Each PNG row starts with its filter type, and 0 means no filter.
    lines.set(pixels.subarray(y * line, (y + 1) * line), y * (line + 1) + 1);
  }
  const size = Buffer.alloc(13);
  size.writeUInt32BE(width, 0);
  size.writeUInt32BE(height, 4);
  size.writeUInt8(8, 8);
  size.writeUInt8(line === width ? 0 : 2, 9);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', size),
    chunk('IDAT', deflateSync(lines)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

function chunk(name: string, data: Buffer): Buffer {
  const named = Buffer.concat([Buffer.from(name), data]);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  check.writeUInt32BE(crc32(named));
  return Buffer.concat([length, named, check]);
}
