import { WorldScene } from './WorldScene';

/** The town in the son's life. */
export class vGameScene extends WorldScene {
  static ins: vGameScene | null = null;
  protected override publish(on: boolean): void {
    vGameScene.ins = on ? this : null;
  }
}
