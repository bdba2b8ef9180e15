import { RoomNight } from '../RoomNight';
import { rentLook } from '../roomLooks';

/** A night in the rented room, for the brother. */
export class vLightEventRentDialog extends RoomNight {
  protected override readonly look = rentLook;
}
