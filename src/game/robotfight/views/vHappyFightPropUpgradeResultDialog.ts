/*
 * Tells the player how an upgrade attempt went. The caller passes the outcome in bSuc, which picks
 * the rays, the texts, the keeper's mood and the sound.
 */
import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vHappyFightPropUpgradeResultDialog.prefab';

export class vHappyFightPropUpgradeResultDialog extends dialog<typeof prefab, { bSuc: boolean; propId: number }>() {
  override onResourceLoaded(): void {
    const { bSuc, propId } = this.context;
    const row = cfg.get_happy_fight_prop_db(propId);
    this.spriteIcon.loadSpriteFrameAndKeepSize(row?.icon ?? '');
    // The attempt is over before this dialog opens, so this is already the new level: after a rise
    // from 2 to 3, three stars are lit.
    const level = game.mgrHappyFight.getPropLevel(propId);
    for (const [i, star] of this.nodeStars.children.entries()) star.active = i < level;
    this.nodeRays.active = bSuc;
    CustomTween.rotateForever(this.nodeRays);
    this.labelResult.string = bSuc ? `${row?.name}更趁手了` : '敲歪了，下次再来';
    this.keeper.say(bSuc ? '响了！' : '……这木头，有想法。', bSuc ? 'happy' : 'sad');
    game.mgrSound.play(bSuc ? SOUND.levelUp : SOUND.sawAir);
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
