// The scripts that the game's files name. Importing them makes them known.
import '../scene/MainScene.ts';
import './LoadingScene.ts';
