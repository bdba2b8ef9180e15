import { YardDrive } from '../yard/YardDrive';

/** With half a car more room everywhere. */
export class vDrivingTest2EasyDialog extends YardDrive {
  protected override readonly bSimple = true;
}
