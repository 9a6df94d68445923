/** Every prefab of the game, by the package in which it lies. */
export const PREFAB_PACKAGES = {
  Prefab1: [
    ...['Player', 'Wooden_Box', 'WaterTankPlank_14', 'WaterTankPlank_25', 'WaterTankPlank_27'],
    ...['WaterTankPlank_27_1', 'Wooden_Scaffoldings_8', 'Airship', 'Forklift', 'SedanCar', 'truck'],
    ...['Brick', 'Container_Blue', 'Explosive_Barrel', 'Bullet'],
  ],
  Prefab2: [
    ...['Rifle', 'wp', 'Iron', 'Iron_Hand', 'Plank_Plan', 'Stand_Shop', 'TreasureBoxPlan', 'Aircraft'],
    ...['TreasureBox', 'PlayPoint', 'Sky', 'CityScenePlan', 'ForestScenePlan'],
    // Gloves, then watches.
    ...['Chacker_Color', 'Dots_Color', 'Stripes_Color', 'Spooky_Color', 'Target_Color', 'Jelly_Color'],
    ...['Flame_Color', 'Candy_Color', 'OriginalWatch', 'Gold_Watch', 'Doughnut_Watch', 'Star_Watch'],
    ...['StandHand', 'Missile'],
  ],
  Prefab3: [
    ...['Agent', 'Coah', 'Cop', 'man', 'Ninja', 'Terriest', 'Woman'],
    ...['Arrow', 'Claw', 'Fist', 'Grappling_Hook', 'Knuckles', 'Red_Bomb', 'Sai', 'Saw', 'Spike_Brick'],
    ...['polySurface2', 'CameraRoot', 'bz', 'citie', 'Explosion', 'collider'],
  ],
} as const;

export type PrefabName = (typeof PREFAB_PACKAGES)[keyof typeof PREFAB_PACKAGES][number];

/** The prefabs' names, each under itself: `_AllPrefabsNames.Wooden_Box`. */
export const _AllPrefabsNames = Object.fromEntries(
  Object.values(PREFAB_PACKAGES)
    .flat()
    .map((name) => [name, name]),
) as { readonly [Name in PrefabName]: Name };
