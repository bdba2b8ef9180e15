import { FutureDream } from '../FutureDream';

/** On the stairs of the hotel, with a school bag that is not her brother's. */
export class v2WorkingRoadSpecialDialog extends FutureDream {
  protected readonly carries = { picture: 'icon/backpack', x: 34, y: -36 };
}
