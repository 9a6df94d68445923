import { Screen } from '../../../../common/screens/Screen.ts';

/** The root of all controllers: whatever opens, leads and closes something on the screen. */
export abstract class RootUICon extends Screen {}
