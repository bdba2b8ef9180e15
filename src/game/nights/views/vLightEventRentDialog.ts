import { RoomNight } from '../RoomNight';
import { rentLook } from '../roomLooks';

/** A night in the rented room, in his life. */
export class vLightEventRentDialog extends RoomNight {
  protected override readonly look = rentLook;
}
