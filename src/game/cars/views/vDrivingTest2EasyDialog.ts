import { YardDrive } from '../yard/YardDrive';

/** The easy test of subject 2: everything on the ground is wider. */
export class vDrivingTest2EasyDialog extends YardDrive {
  protected override readonly bSimple = true;
}
