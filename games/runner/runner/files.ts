/**
 * Builds names and resource paths from the numbers of runners, trails and sprays, and picks a
 * trail's scale by skin.
 */
const MODELS = 'res/EngineScene_ObjScene/Conventional/';

/** Runners are numbered from 1. */
export const modelName = (number: number) => `Player${number}`;
export const modelFile = (name: string) => `${MODELS}${name}.lh`;
export const trailName = (index: number) => `taril_${index}`;
export const sprayFile = (index: number) => `res/texture/tag_${index}.png`;
export const EFFECTS = 'PlayerFX';

/** Small runners get small trails. */
const SMALL_SKINS = [39, 40, 41, 42];
/**
 * Skin 41 gets 0.1, skin 43 gets 0.2.
 */
export const trailScale = (skinIndex: number) => (SMALL_SKINS.includes(skinIndex) ? 0.1 : 0.2);
