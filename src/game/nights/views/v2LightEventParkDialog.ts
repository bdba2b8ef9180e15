import { ParkNight } from '../ParkNight';

/** A night in the park, in the sister's life. */
export class v2LightEventParkDialog extends ParkNight {}
