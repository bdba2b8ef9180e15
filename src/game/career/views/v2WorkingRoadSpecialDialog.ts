import { FutureDream } from '../FutureDream';

/** The dream in the sister's life: the future self stands on the hotel stairs with a school bag that isn't 小满's. */
export class v2WorkingRoadSpecialDialog extends FutureDream {
  protected readonly carries = { picture: 'icon/backpack', x: 34, y: -36 };
}
