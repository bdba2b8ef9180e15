import { RoadDrive } from '../road/RoadDrive';

/** The easy test of subject 3: early in the morning, when the street is empty. */
export class vDrivingTest3EasyDialog extends RoadDrive {
  protected override readonly bSimple = true;
}
