import { RoomNight } from '../RoomNight';
import { hotelLook } from '../roomLooks';

/** A night in the hotel, for the brother. */
export class vLightEventHotelDialog extends RoomNight {
  protected override readonly look = hotelLook;
}
