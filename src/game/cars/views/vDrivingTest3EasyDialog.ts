import { RoadDrive } from '../road/RoadDrive';

/** Early in the morning, when nobody is in the way yet. */
export class vDrivingTest3EasyDialog extends RoadDrive {
  protected override readonly bSimple = true;
}
