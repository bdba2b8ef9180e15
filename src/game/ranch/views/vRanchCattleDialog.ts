import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { RANCH_ANIM_TYPE, RANCH_GROWTH_STAGE, RANCH_STATE } from '../codes';
import { genderName, lifeText, moodOf, partOf, readingOf, rowOf, showAnimal, stageName, stateOfLiving } from '../looks';
import type prefab from './vRanchCattleDialog.prefab';

const { backToCowshed, free } = RANCH_STATE;

export class vRanchCattleDialog extends dialog<typeof prefab, { uid: number }>() {
  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      [MESSAGE.MSG_RANCH_DESTROY_CATTLE]: () => this.closeDialog(true),
      MSG_RANCH_CATTLE_NAMED: () => this.fill(),
    });
    this.labelDetailFull.string = '在外面吃草就涨，别的时候慢慢掉。吃得饱，产得多。';
    this.labelDetailFell.string = '闷在棚里会掉，摸一摸、听听唱片就涨。心情好，产得多。';
    this.fill();
  }

  private fill(): void {
    const { mgrRanch } = game;
    const { uid } = this.context;
    const cattle = mgrRanch.getCattleByUid(uid);
    const row = rowOf(cattle);
    if (!cattle || !row) {
      this.closeDialog(true);
      return;
    }
    const { growthStage: stage, state } = cattle;
    const feels = stateOfLiving(uid);
    this.labelTitle.string = cattle.name;
    this.labelKind.string = row.name;
    this.labelGender.string = genderName(row);
    this.labelLv.string = row.desLv;
    this.labelStage.string = stageName(stage);
    this.labelState.string = feels;
    this.labelState.node.color = feels === '健康' ? color.leafDark : color.tomatoDark;
    showAnimal(this.figureCattle, row, stage, moodOf(cattle, row));

    this.barFull.progress = partOf(cattle.full, row.baseFulls[stage]!);
    this.labelFull.string = readingOf(cattle.full, row.baseFulls[stage]!);
    this.barFell.progress = partOf(cattle.fell, row.baseFells[stage]!);
    this.labelFell.string = readingOf(cattle.fell, row.baseFells[stage]!);
    const drink = mgrRanch.isAdWaterPoolDur() ? row.baseFulls[stage]! * mgrRanch.config.adWaterPullUp : 0;
    if (state === free) this.showRate('Full', row.fullUpSpeeds[stage]! + drink);
    else this.showRate('Full', -(row.fullDownSpeeds[stage]! + drink));
    if (mgrRanch.isAdPhonographDur()) this.showRate('Fell', mgrRanch.config.adPhonographToFellUp);
    else if (state === backToCowshed) this.showRate('Fell', -row.fellDownSpeeds[stage]!);
    else this.showRate('Fell', 0);

    this.labelWeight.string = `${cattle.weight.toFixed(1)}斤`;
    this.labelLife.string = lifeText(cattle);
    const bPastChild = stage > RANCH_GROWTH_STAGE.child;
    this.nodeMilk.active = row.outMilkTimes > 0 && bPastChild;
    this.labelMilk.string = `1天${row.outMilkTimes}次`;
    this.nodeMating.active = row.matingTimes > 0 && bPastChild;
    this.labelMating.string = `${cattle.matingCount}次`;
    const bTried = (mgrRanch.getCattleExperimentInfo(uid)?.experimentAmount ?? 0) > 0;
    this.nodeExperimentCattle.active = bTried && row.animType === RANCH_ANIM_TYPE.cattle;
    this.nodeExperimentSheep.active = bTried && row.animType === RANCH_ANIM_TYPE.sheep;
    this.buttonBackToCowshed.node.active = state === free && mgrRanch.hasSheds();
  }
  private showRate(of: 'Full' | 'Fell', rate: number): void {
    const label = of === 'Full' ? this.labelFullRate : this.labelFellRate;
    label.string = rate === 0 ? '+0/h' : `${rate > 0 ? '+' : '-'}${Math.abs(rate).toFixed(1)}/h`;
    label.node.color = rate < 0 ? color.tomatoDark : color.leafDark;
  }

  onTouchButtonFull(): void {
    this.nodeDetailFull.active = !this.nodeDetailFull.active;
    this.nodeDetailFell.active = false;
  }
  onTouchButtonFell(): void {
    this.nodeDetailFell.active = !this.nodeDetailFell.active;
    this.nodeDetailFull.active = false;
  }
  onTouchButtonBackToCowshed(): void {
    if (!this.bClosing && game.mgrRanch.tryDoBackToCowshed(this.context.uid)) this.closeDialog();
  }
  onTouchButtonSell(): void {
    game.mgrRanch.tryDoSellCattle(this.context.uid);
  }
  onTouchButtonName(): void {
    game.mgrDirector.openDialog('vRanchNameDialog', { uid: this.context.uid });
  }
}
