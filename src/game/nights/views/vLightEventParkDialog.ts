import { ParkNight } from '../ParkNight';

/** A bench in the park, for the brother. */
export class vLightEventParkDialog extends ParkNight {}
