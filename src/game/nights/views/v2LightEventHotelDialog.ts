import { RoomNight } from '../RoomNight';
import { hotelLook } from '../roomLooks';

/** A night in the hotel, in her life. */
export class v2LightEventHotelDialog extends RoomNight {
  protected override readonly look = hotelLook;
}
