import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { mayWork } from '@/world/work/mayWork';
import { play_method } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { leadTo } from '@/zvframework/leadTo';
import { dialog } from '@/zvframework/view/view';
import { MATERIAL_TYPE } from '../materialType';
import { steelItemId, woodItemId } from '../workshop/forTown';
import type prefab from './vMaterialSelectDialog.prefab';

/** The stage of the flood from which on the workshops work for the rebuilding. */
const REBUILDING = 3;
/** Hours in which the player can enter; an hour later the work ends. */
const HOURS = { from: 8, to: 19 } as const;
const WORKSHOPS = [1, 2, 3] as const;
/** Work for the rebuilding of the town, and the items that it makes, by workshop. */
const FOR_TOWN: Readonly<Record<number, { method: number; items: readonly number[] }>> = {
  [MATERIAL_TYPE.steel]: { method: play_method.steel, items: Object.values(steelItemId) },
  [MATERIAL_TYPE.wood]: { method: play_method.wood, items: Object.values(woodItemId) },
};
/** What the player brings to each workshop, and how it pays. */
const TERMS = { 1: '钢是厂里的，浇满就给钱', 2: '木头自己买，锯好了卖', 3: '砖钱收工扣，次品要罚' } as const;
const isRebuilding = (): boolean => game.mgrCataclysm.getCataclysmStage() >= REBUILDING;

/** Has today's load of steel brought if none is left, so that the player needn't order before work. */
function bringSteel(): void {
  const { mgrMaterialsFactory: factory, mgrTask, mgrTip } = game;
  if (factory.getCurRestSteel() > 0 || factory.isSteelBoughtToday()) return;
  factory.setBuyedSteelWeight(cfg.get_steel_workshop_base_config_db(1)!.dailyTotal[1]);
  mgrTask.commitData('MSG_MATERIAL_FACTORY_BUY_STEEL', 1);
  mgrTip.showMsgTip('炉子空着，厂里把今天那车钢订来了。');
}

/** The gate of the factory, with the doors of its three workshops. */
export class vMaterialSelectDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrMaterialsFactory: factory, mgrCataclysm2 } = game;
    for (const n of WORKSHOPS) {
      const { name, icon, openNeed } = cfg.get_workshop_open_db(n)!;
      const [material, need] = openNeed;
      // During the rebuilding, the workshops for the town are open to all.
      const forTown = isRebuilding() ? FOR_TOWN[n] : undefined;
      const bOpen = factory.isUnlockMaterialCompany(n) || forTown !== undefined;
      this[`labelName${n}`].string = name;
      this[`spriteIcon${n}`].loadSpriteFrameAdaptDouble(icon);
      this[`labelProgress${n}`].string = `${Math.floor(Math.min(factory.getFlowVolume(material), need))}/${need}`;
      // The first workshop needs no turnover, and during the rebuilding no turnover opens anything.
      this[`nodeNeed${n}`].active = need > 0 && !isRebuilding();
      const terms = this[`labelTerms${n}`];
      if (forTown) terms.string = [mgrCataclysm2.tellPay(forTown.method), mgrCataclysm2.tellHouseLacking(forTown.items)].join('\n');
      else if (isRebuilding()) terms.string = '机器泡过水，停了';
      else terms.string = bOpen ? TERMS[n] : '';
      terms.node.y = this[`nodeNeed${n}`].active ? -13 : 0;
      this[`button${n}`].node.active = bOpen;
      this[`nodeLock${n}`].active = !bOpen && !isRebuilding();
    }
    if (!this.button2.node.active) this.keeper.say('先练炼钢。流水够了，隔壁就开门。');
  }

  onTouchButton1(touch: Touch): void {
    if (!touch.isClick()) return;
    if (!isRebuilding()) bringSteel();
    const bEmpty = game.mgrMaterialsFactory.getCurRestSteel() <= 0;
    this.enter(MATERIAL_TYPE.steel, play_method.steel, bEmpty ? '剩余钢材不足,无法进入车间!' : null, () =>
      this.keeper.say('今天那车钢浇完了。明天还有。'),
    );
  }
  onTouchButton2(touch: Touch): void {
    const bEmpty = game.mgrMaterialsFactory.getHaveWoodNum() === 0;
    if (touch.isClick()) this.enter(MATERIAL_TYPE.wood, play_method.wood, bEmpty ? '剩余木材不足,无法进入车间!' : null, () => this.leadToLogs());
  }
  /** Shows the way to the timber yard, because players saw their own logs. */
  private leadToLogs(): void {
    if (game.mgrCataclysm2.isInCountDown()) {
      this.keeper.say('水要来了，今天没人卖木头。');
      return;
    }
    const go = () => {
      game.mgrDirector.closeAllViews();
      leadTo('NPCWoodSeller_1');
    };
    game.mgrTip.alertPrompt2('还没有木头', '锯的是自己的木头。木材场整车卖，点“看木材”，先敲后买。', '再看看', '去木材场', null, go);
  }
  onTouchButton3(): void {
    this.enter(MATERIAL_TYPE.tile, null, null);
  }

  private enter(materialType: number, playMethodId: number | null, missing: string | null, help?: () => void): void {
    if (this.bClosing) return;
    const { mgrDirector, mgrTip } = game;
    if (isRebuilding()) {
      if (playMethodId) mgrDirector.openDialog('vWorkStartDialog', { playMethodId, fOnDialogClose: () => this.closeDialog(true) });
      else {
        mgrTip.showMsgTip('暂时无法进入了,请耐心等待哦!');
        this.keeper.say('别等它了，去炼钢，去锯木。');
      }
      return;
    }
    if (missing) {
      mgrTip.showMsgTip(missing);
      help?.();
    } else if (mayWork(HOURS)) {
      mgrDirector.openDialog('vMaterialSteelLoadingDialog', { materialType, bImmediately: true });
      this.closeDialog();
    }
  }
}
