import { game } from '@/zvframework/game';
import { pickLocalRecord } from '@/zvframework/record/pickLocalRecord';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vDebugDouyinDialog.prefab';
import type { DebugEntry, vDebugDouyinItem } from './vDebugDouyinItem';

/** Kinds of animals, as `mgrRanch` numbers them. */
const CATTLE = 1;
const SHEEP = 2;

/** Shortcuts into features, for testers. */
export class vDebugDouyinDialog extends dialog<typeof prefab>() {
  bOpenRecord = false;

  override onResourceLoaded(): void {
    this.nodeInfo
      .setCreator((cell) => {
        cell.item = cell.addChild(game.mgrDirector.createView('vDebugDouyinItem', { fOnClick: (entry: DebugEntry) => entry[1]() }));
      })
      .setSetter((cell, entry) => (cell.item as vDebugDouyinItem).fillData(entry as DebugEntry))
      .setDatas(this.entries());
  }

  private entries(): DebugEntry[] {
    const { mgrGameTimer } = game;
    const tip = (text: string, action: () => unknown) => () => {
      if (action() !== false) game.mgrTip.showMsgTip(text);
    };
    return [
      ['关闭', () => this.closeDialog(true)],
      ['存档选择', () => this.chooseRecord()],
      ['补偿邮件', () => game.mgrDirector.openDialog('vPostboxCompensateDialog')],
      ['委托选择', () => game.mgrTrust.debugShowTrustPick()],
      ['感情回忆选择', () => game.mgrLove.debugShowScenePick()],
      ['关闭本地时间', tip('已关闭本地时间', () => game.mgrAnniversary2023.setUseLocalTime(false))],
      ['开启本地时间', tip('已开启本地时间', () => game.mgrAnniversary2023.setUseLocalTime(true))],
      ['培育牛牛', () => game.mgrRanch.debugShowCattleBreedPick(CATTLE)],
      ['培育羊羊', () => game.mgrRanch.debugShowCattleBreedPick(SHEEP)],
      ['加一小时', tip('加一小时', () => mgrGameTimer.trySkipTime(3600, false))],
      ['下一日早上', tip('已到下一日早上', () => mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 1, mgrGameTimer.dayStartTime))],
      ['增加农场等级一级', () => game.mgrFarm._debugAddLevel()],
      ['宠物增加100好感度', () => game.mgrNewPet._debugAddPetExp()],
      ['换个发型发色', () => game.mgrHaircut._debugChangeHairDye()],
      ['象棋自测', () => game.mgrDirector.openDialog('vAIChessDialog')],
      ['棋社残局', () => game.mgrChinessChessChallenge.debugGenerateAllBoards()],
      ['电台新闻', () => game.mgrRadioStation._debugRefreshWeeklyNews()],
      ['刮刮乐统计', () => game.mgrLottery._debugShowInfo(1)],
      ['大刮刮统计', () => game.mgrLottery._debugShowInfo(2)],
      ['下一副牌局', () => game.mgrDouDiZhu._debugTest()],
      ['古董换一批', () => game.mgrAntique._debugGenerateAntiqueInfo()],
      ['古董来一件', () => game.mgrAntique._debugAddRepairInfos()],
      ['古董收入统计', () => game.mgrAntique._analogData(1000, 0, 8)],
      ['古董修复统计', () => game.mgrAntique._debugCalcConsole()],
      ...([1, 2, 3, 4] as const).map((stage): DebugEntry => [`汽车活动阶段${stage}`, () => game.mgrCar.debugPublicizeProgress(stage)]),
    ];
  }

  private chooseRecord(): void {
    if (this.bOpenRecord) return;
    this.bOpenRecord = true;
    pickLocalRecord(() => {
      this.bOpenRecord = false;
    });
  }
}
