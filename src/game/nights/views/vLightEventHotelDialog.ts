import { RoomNight } from '../RoomNight';
import { hotelLook } from '../roomLooks';

/** A night in the hotel, in the son's life. */
export class vLightEventHotelDialog extends RoomNight {
  protected override readonly look = hotelLook;
}
