import { vJumpOtherGame } from './vJumpOtherGame';

/** The button to another game in `vPreviewGameBoxDialog`. */
export class vJumpOtherGameSingle extends vJumpOtherGame {}
