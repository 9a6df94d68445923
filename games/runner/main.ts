/*
 * Starts the game as soon as this module is loaded.
 */
import { Main } from './start/Main.ts';

new Main().start();
