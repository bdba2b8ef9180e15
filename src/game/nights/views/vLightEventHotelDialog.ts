import { RoomNight } from '../RoomNight';
import { hotelLook } from '../roomLooks';

/** A night in the hotel, in his life. */
export class vLightEventHotelDialog extends RoomNight {
  protected override readonly look = hotelLook;
}
