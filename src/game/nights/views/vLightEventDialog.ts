import { NightChoice } from '../NightChoice';

/** The end of a day in the son's life. */
export class vLightEventDialog extends NightChoice {}
