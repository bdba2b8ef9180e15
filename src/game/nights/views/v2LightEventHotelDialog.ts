import { RoomNight } from '../RoomNight';
import { hotelLook } from '../roomLooks';

/** A night in the hotel, for the two of them. */
export class v2LightEventHotelDialog extends RoomNight {
  protected override readonly look = hotelLook;
}
