import { NightChoice } from '../NightChoice';

/** The sister's evenings. */
export class v2LightEventDialog extends NightChoice {}
