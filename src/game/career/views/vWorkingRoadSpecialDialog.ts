import { FutureDream } from '../FutureDream';

/** On the street, with a roller and paint on the sleeves. */
export class vWorkingRoadSpecialDialog extends FutureDream {
  protected readonly carries = { picture: 'game/careerRoad/roller', x: 46, y: -14 };
}
