// Where the game looks for its models and levels, and the art build puts them.

const FOLDER = 'res/Scene/Conventional/';

/** Shells, effects and tanks that battles copy by name. */
export const MODELS = `${FOLDER}Model.lh`;
/** Models that levels and library share. */
export const partFile = (name: string) => `${FOLDER}parts/${name}.lh`;

export const levelFile = (id: number) => `${FOLDER}Level${id}.ls`;
export const ALL_LEVELS = /\/Level\d+\.ls$/;
