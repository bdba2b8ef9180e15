import { purseText } from '@/kit/purse';
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import { ACHIEVEMENT_CATEGORY } from '../rows';
import type { vAchievementItem } from './vAchievementItem';
import type { vAchievementItemFinished } from './vAchievementItemFinished';
import type prefab from './vAchievementSystemDialog.prefab';

type Entry = { id: number };
/** The category of each tab. The first tab has none, and shows the latest achievements. */
const categories = [null, ...Object.values(ACHIEVEMENT_CATEGORY)];

/** Shows all achievements, as stamps on a card that each newcomer gets at the bus stop. */
export class vAchievementSystemDialog extends dialog<typeof prefab>() {
  private families!: ReuseList<Entry, vAchievementItem>;
  private recent!: ReuseList<Entry, vAchievementItemFinished>;

  override onResourceLoaded(): void {
    const fill = <Item extends vAchievementItem | vAchievementItemFinished>(item: Item, { id }: Entry): void => {
      item.fOnclick = (taken) => this.fetch(taken);
      item.fillData(id);
    };
    this.families = this.nodeAchievements.setCells('vAchievementItem', fill<vAchievementItem>);
    this.recent = this.nodeAchievemenRecent.setCells('vAchievementItemFinished', fill<vAchievementItemFinished>);
    this.tabs.fOnChosen = (index) => this.showPage(index);
    this.showPage(0);
    this.spriteAchivementTitle.loadSpriteFrameAdaptDouble(`portrait/${game.mgrGameRole.figure}/happy`);
    MsgHandler.registerListeners(this, { MSG_BASE_TASK_FINISHED: () => this.refresh() });
  }
  override onOpenDialogCompleted(): void {
    this.bFullScreen = true;
  }

  private showPage(index: number): void {
    const category = categories[index];
    this.nodeMain.active = !category;
    this.nodeAchievements.active = Boolean(category);
    if (category) {
      this.families.setDatas(game.mgrAchievement.getAchievementCategoryList(category));
      this.families.jumpToHead();
    }
    this.refresh();
  }

  private refresh(): void {
    const { mgrAchievement, mgrGameTimer } = game;
    this.families.refreshActiveCells();
    const earned = mgrAchievement.getAchievementRecent();
    this.recent.setDatas(earned);
    this.nodeRecentAchieveTitle.active = earned.length > 0;
    this.nodeEmptyAchieve.active = earned.length === 0;
    this.labelLive.string = String(mgrGameTimer.getCurDayIndex());
    this.labelMoney.string = purseText();
    this.labelStamps.string = String(mgrAchievement.getCanReceiveAndObtainedAchievementNumByThemeId(0));
    this.labelTotal.string = `/ ${mgrAchievement.getAchievementIdsByTheme(0).length} 个章`;
  }

  private fetch(id: number): void {
    if (game.mgrAchievement.obtainAchievement(id)) this.refresh();
  }
}
