// Where the game finds its models.

const SCENES = 'Unity/EngineScene_GameScene/Conventional/';
const LEVELS = 'Unity/EngineScene_LevelMode/Conventional/';
const PEOPLE = 'Unity/EngineScene_PlayerMode/';

/** Salon and table. */
export const SALON_FILE = `${SCENES}GameScene3.ls`;
/** The hand, which the salon shows, and how it moves. */
export const HAND_FILE = `${SCENES}hand.lh`;
export const HAND_MOVES_FILE = `${SCENES}handMoves.lh`;
/** What each step of a level puts on the table: 1 cuts, 2 polishes, 3 files, 4 is for single fingers. */
export const stepFile = (step: 1 | 2 | 3 | 4): string => `${LEVELS}LvNode${step}.lh`;
export const CUSTOMER_FILE = `${PEOPLE}Conventional/player.lh`;
export const ORNAMENT_FILE = `${PEOPLE}EngineScene_ZhuangshiMode/Conventional/zhuangshi.lh`;
