import { ImageSource, Texture } from 'pixi.js';

/** Decodes a picture beside the main thread. `name@2x.png` has two pixels for each design unit. */
export async function parsePicture(bytes: Uint8Array<ArrayBuffer>, path: string): Promise<Texture> {
  const resource = await createImageBitmap(new Blob([bytes]));
  const resolution = Number(/@([\d.]+)x\.\w+$/.exec(path)?.[1] ?? 1);
  const source = new ImageSource({
    resource,
    resolution,
    alphaMode: 'premultiply-alpha-on-upload',
    label: path,
  });
  return new Texture({ source, label: path });
}
