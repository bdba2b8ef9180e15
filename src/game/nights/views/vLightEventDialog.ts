import { NightChoice } from '../NightChoice';

/** The brother's evenings. */
export class vLightEventDialog extends NightChoice {}
