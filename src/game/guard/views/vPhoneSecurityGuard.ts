import { GAME_ROLE_DIF_RES_DB_ID as RES } from '@/cfgIds';
import type { Label } from '@/engine/label';
import type { Sprite } from '@/engine/sprite';
import { phoneAppView } from '@/kit/phoneApp';
import { game } from '@/zvframework/game';
import { GUARD_JOB } from '../mgrSecurityGuard';
import type prefab from './vPhoneSecurityGuard.prefab';

/** The app 好安心: 邢队's jobs of the day. */
export class vPhoneSecurityGuard extends phoneAppView<typeof prefab>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const picture = (sprite: Sprite, id: string) => {
      const path = game.mgrGameRole.getRoleRes(id);
      if (path) sprite.loadSpriteFrame(path);
    };
    picture(this.spriteRolePost, RES.kvPhoneSecurityGuard_post);
    picture(this.spriteRoleParking, RES.kvPhoneSecurityGuard_post);
    picture(this.spriteRolePatrol, RES.kvPhoneSecurityGuard_patrol);
    const hours = (label: Label, jobId: number) => {
      label.string = game.mgrSecurityGuard.tellHours(jobId);
    };
    hours(this.labelSecurityPostlTiming, GUARD_JOB.post);
    hours(this.labelSGPatrolTiming, GUARD_JOB.patrol);
    hours(this.labelSGParkingTime, GUARD_JOB.parking);
  }

  private putAway(): void {
    this.context.dialogRef.closeDialog(true);
  }
  onTouchButtonReceiveSecurityPost(): void {
    if (game.mgrSecurityGuard.mayBegin(GUARD_JOB.post)) {
      this.putAway();
      game.mgrSecurityGuard.openPost();
    }
  }
  onTouchButtonREceiveSGPatrol(): void {
    const { mgrSecurityGuard, mgrTip } = game;
    if (!mgrSecurityGuard.mayBegin(GUARD_JOB.patrol) || !mgrSecurityGuard.acceptJob(GUARD_JOB.patrol)) return;
    mgrTip.showMsgTip('走两小时，抓一个算一个的钱！去哪儿抓，看左上角!');
    this.putAway();
  }
  onTouchButtonSGParking(): void {
    if (!game.mgrSecurityGuard.mayBegin(GUARD_JOB.parking)) return;
    this.putAway();
    game.mgrSecurityGuard.openParking();
  }
  onTouchButtonCloseSecurityGuard(): void {
    this.context.dialogRef.closeDialog();
  }
}
