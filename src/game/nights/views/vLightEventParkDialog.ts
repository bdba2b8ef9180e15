import { ParkNight } from '../ParkNight';

/** A night in the park, in his life. */
export class vLightEventParkDialog extends ParkNight {}
