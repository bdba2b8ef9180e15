import { RoomNight } from '../RoomNight';
import { rentLook } from '../roomLooks';

/** A night in the rented room, for the two of them. */
export class v2LightEventRentDialog extends RoomNight {
  protected override readonly look = rentLook;
}
