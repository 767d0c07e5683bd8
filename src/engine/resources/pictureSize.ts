/** Reads the size, in pixels, from the start of a PNG, WebP or JPEG. Undefined for other files. */
export function pictureSize(data: Uint8Array): [width: number, height: number] | undefined {
  const view = new DataView(data.buffer, data.byteOffset, data.byteLength);
  if (data.byteLength < 30) return undefined;
  if (view.getUint32(0) === 0x89504e47) return [view.getUint32(16), view.getUint32(20)];
  if (view.getUint32(0) === 0x52494646 && view.getUint32(8) === 0x57454250) return webpSize(view);
  return view.getUint16(0) === 0xffd8 ? jpegSize(view) : undefined;
}

/** A WebP has one of three forms: lossy, lossless or extended. */
function webpSize(view: DataView): [number, number] | undefined {
  switch (String.fromCharCode(view.getUint8(15))) {
    case ' ':
      return [view.getUint16(26, true) & 0x3fff, view.getUint16(28, true) & 0x3fff];
    case 'L': {
      const bits = view.getUint32(21, true);
      return [(bits & 0x3fff) + 1, ((bits >> 14) & 0x3fff) + 1];
    }
    case 'X':
      return [(view.getUint32(24, true) & 0xffffff) + 1, (view.getUint32(26, true) >>> 8) + 1];
  }
  return undefined;
}

/** A JPEG consists of segments, each with its length. The one that begins the picture has the size. */
function jpegSize(view: DataView): [number, number] | undefined {
  for (let at = 2; at + 9 < view.byteLength; at += 2 + view.getUint16(at + 2)) {
    const kind = view.getUint16(at);
    const begins = kind >= 0xffc0 && kind <= 0xffcf && ![0xffc4, 0xffc8, 0xffcc].includes(kind);
    if (begins) return [view.getUint16(at + 7), view.getUint16(at + 5)];
  }
  return undefined;
}
