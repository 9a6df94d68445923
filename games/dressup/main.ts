import './look/index.ts';
import { Main } from './start/Main.ts';

void new Main().start();
