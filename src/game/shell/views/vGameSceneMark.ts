import { vMark } from './vMark';

/** The same red disc on the tabs of full screens. */
export class vGameSceneMark extends vMark {}
