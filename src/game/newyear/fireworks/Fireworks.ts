import { RedPackets } from '../RedPackets';

/** Until there are fireworks: nobody launches any. */
export class Fireworks extends RedPackets {
  /** Seconds of the wall clock at the last launch by hand, and from the rack. */
  static fireworksLastRolePlayTime = 0;
  static fireworksLastGroupPlayTime = 0;
  static bInAreaFireworks = false;
  /** Somebody of the street is on his way to launch one. */
  static bInOtherPlayerFire = false;

  static override onLoad(): void {
    super.onLoad();
    Object.assign(this, { fireworksLastRolePlayTime: 0, fireworksLastGroupPlayTime: 0, bInAreaFireworks: false, bInOtherPlayerFire: false });
  }
  static tryUpdateFireworks(_seconds: number): void {}
  static isCanOtherPlayerFire(): boolean {
    return false;
  }
  static setOtherPlayerLastFireTime(): void {}
  static fireworksPlayRecord(_itemId: number, _x: number, _y: number): void {}
  static resetFireworksRecord(): void {}
  static recordFireworksEggBigRewardCount(): void {}
  static openFireworksEggBox(): void {}
}
