import { vMark } from './vMark';

/** The red disc of `vMark`, on the tabs of full screens. */
export class vGameSceneMark extends vMark {}
