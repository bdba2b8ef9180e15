import { RoomNight } from '../RoomNight';
import { hotelLook } from '../roomLooks';

/** A night in the hotel, in the sister's life. */
export class v2LightEventHotelDialog extends RoomNight {
  protected override readonly look = hotelLook;
}
