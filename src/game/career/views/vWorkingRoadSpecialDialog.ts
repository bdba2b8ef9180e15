import { FutureDream } from '../FutureDream';

/** The dream in the son's life: the future self stands on the street with a paint roller. */
export class vWorkingRoadSpecialDialog extends FutureDream {
  protected readonly carries = { picture: 'game/careerRoad/roller', x: 46, y: -14 };
}
