import { RoomNight } from '../RoomNight';
import { rentLook } from '../roomLooks';

/** A night in the rented room, in the son's life. */
export class vLightEventRentDialog extends RoomNight {
  protected override readonly look = rentLook;
}
