import { RoomNight } from '../RoomNight';
import { rentLook } from '../roomLooks';

/** A night in the rented room, in the sister's life. */
export class v2LightEventRentDialog extends RoomNight {
  protected override readonly look = rentLook;
}
