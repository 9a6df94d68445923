/** The validator of the format's makers, as far as our test asks it. */
declare module 'gltf-validator' {
  export function validateBytes(
    bytes: Uint8Array,
  ): Promise<{ issues: { messages: { severity: number; message: string }[] } }>;
}
