import { HemisphereLight, MathUtils, PerspectiveCamera, Vector3 } from 'three';
import { stage } from '../../../engine/stage/stage.ts';
import { Sun } from '../../../engine/world/Sun.ts';
import { showWorld, World } from '../../../engine/world/World.ts';

/** The lens that all places are built for: vertical degrees on the design's stage, and how near and far it sees. */
const LENS = { fov: 38, near: 0.1, far: 400, tall: 1334 / 750 };
/** Phones this much taller than the design come nearer by this share. */
const TALL = { from: 1.2, nearer: 0.12 };
/** Where the action is: the shadow keeps to it. World units. */
const SHADOWED = { ahead: new Vector3(0, 0, 11), width: 16, depth: 22, strength: 0.6 };
const SHADOW_MAP = 1024;

/** The game's one world, with its camera and its sun. Levels come and go in it. */
export class GlobalD3Environment {
  private static m_Scene3D: World;
  private static m_Camera: PerspectiveCamera;
  private static m_Light: Sun;
  /** Soft light from all sides. Each place gives it its own colours. */
  static readonly Ambient = new HemisphereLight('#dfe9ff', '#f3c3a8', 2.05);

  static get Scene3D(): World {
    return GlobalD3Environment.m_Scene3D;
  }
  static get Camera(): PerspectiveCamera {
    return GlobalD3Environment.m_Camera;
  }
  static get Light(): Sun {
    return GlobalD3Environment.m_Light;
  }
  static get Environment() {
    const { Scene3D: scene, Camera: camera, Light: light } = GlobalD3Environment;
    return { scene, camera, light };
  }

  static init(): void {
    const scene = new World();
    const camera = new PerspectiveCamera(LENS.fov, 1, LENS.near, LENS.far);
    const light = new Sun('#fff0cd', 2.2, new Vector3(0.75, 1.15, -0.75));
    GlobalD3Environment.m_Scene3D = scene;
    GlobalD3Environment.m_Camera = camera;
    GlobalD3Environment.m_Light = light;
    GlobalD3Environment.SetLight(light);
    scene.camera = camera;
    scene.add(camera, light, GlobalD3Environment.Ambient);
    showWorld(scene);
    stage.events.on('resize', GlobalD3Environment, fitLens);
    fitLens();
  }

  static SetLight(light: Sun): void {
    light.castShadows({ follow: GlobalD3Environment.Scene3D, ...SHADOWED });
    light.shadow.mapSize.set(SHADOW_MAP, SHADOW_MAP);
  }
}

/**
 * Tall phones see more above and below. They come a little nearer as well: people would be small between much
 * sky and much road.
 */
function fitLens(): void {
  const { Camera } = GlobalD3Environment;
  const half = Math.tan(MathUtils.degToRad(LENS.fov / 2));
  const taller = Math.max(1, stage.height / stage.width / LENS.tall);
  const nearer = 1 + TALL.nearer * MathUtils.smoothstep(taller, 1, TALL.from);
  Camera.fov = 2 * MathUtils.radToDeg(Math.atan((half * taller) / nearer));
  Camera.updateProjectionMatrix();
}
