/*
 * Imports register the salon's materials and scripts before the scene starts.
 */
import './look/index.ts';
import { NailSalonScene } from './scene/NailSalonScene.ts';
import { Main } from './start/Main.ts';

void new Main(NailSalonScene.instance).start();
