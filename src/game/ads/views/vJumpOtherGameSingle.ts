import { vJumpOtherGame } from './vJumpOtherGame';

/** The same in the box of games. */
export class vJumpOtherGameSingle extends vJumpOtherGame {}
