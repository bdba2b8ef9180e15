import { WorldScene } from './WorldScene';

/** The town in the sister's life. */
export class vGameScene2 extends WorldScene {
  static ins: vGameScene2 | null = null;
  protected override publish(on: boolean): void {
    vGameScene2.ins = on ? this : null;
  }
}
