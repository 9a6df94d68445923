import type { ShaderMaterial } from 'three';

// Effects come and go all the time. With the last material of a kind its program would leave the card, and the
// next effect would wait for it to be compiled; materials that are only dropped are never forgotten by the
// renderer. So they wait here for their next use.

const waiting = new Map<string, ShaderMaterial[]>();

/** A material of that kind with these values for its uniforms. */
export function takeMaterial(
  kind: string,
  make: () => ShaderMaterial,
  values: Record<string, unknown> = {},
): ShaderMaterial {
  const material = waiting.get(kind)?.pop() ?? make();
  material.name = kind;
  for (const [name, value] of Object.entries(values)) material.uniforms[name]!.value = value;
  return material;
}

/** Whoever had taken it doesn't draw with it any more. */
export function returnMaterial(material: ShaderMaterial): void {
  const others = waiting.get(material.name);
  if (others) others.push(material);
  else waiting.set(material.name, [material]);
}
