import { NightChoice } from '../NightChoice';

/** The end of a day in his life. */
export class vLightEventDialog extends NightChoice {}
