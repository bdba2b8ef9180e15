import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { formatTime } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import type { BoardEntry } from '../boardEntry';
import type { RankType } from '../mgrChineseChessSelfMade';
import type prefab from './vChineseChessSelfMadeRankDialog.prefab';
import type { vChineseChessSelfMadeRankItem } from './vChineseChessSelfMadeRankItem';

const kinds: readonly RankType[] = ['recommend', 'hot', 'newest'];
/** Real seconds before the list can be asked for again. */
const REFRESH_INTERVAL = 10;
/** Seconds to wait for the host before the page for an empty list is shown. */
const HOST_DELAY = 2;

interface Kept {
  entries: readonly BoardEntry[];
  /** Real time in milliseconds at which the entries came. */
  at: number;
}

/** Boards that all players have made. */
export class vChineseChessSelfMadeRankDialog extends dialog<typeof prefab>() {
  /** The lists as they were last shown, for when the dialog is opened again. */
  private static readonly kept: Record<RankType, Kept> = {
    recommend: { entries: [], at: 0 },
    hot: { entries: [], at: 0 },
    newest: { entries: [], at: 0 },
  };
  private curSelectedPage: RankType = 'recommend';
  private waiting: Timer | null = null;
  private boards!: ReuseList<BoardEntry, vChineseChessSelfMadeRankItem>;

  private get page(): Kept {
    return vChineseChessSelfMadeRankDialog.kept[this.curSelectedPage];
  }

  override onResourceLoaded(): void {
    const context = { fOnClick: (entry: BoardEntry) => this.play(entry) };
    this.boards = this.nodeList
      .setCreator((cell) => {
        cell.item = cell.addChild(game.mgrDirector.createView('vChineseChessSelfMadeRankItem', context));
      })
      .setSetter((cell, entry) => (cell.item as vChineseChessSelfMadeRankItem).fillData(entry as BoardEntry)) as never;
    const hear = (kind: RankType) => (entries: readonly BoardEntry[]) => {
      vChineseChessSelfMadeRankDialog.kept[kind] = { entries, at: game.mgrGameTimer.getRealWorldTime() };
      this.show();
    };
    MsgHandler.registerListeners(this, {
      MSG_CHESS_SELF_MADE_RECOMMED_CHANGED: hear('recommend'),
      MSG_CHESS_SELF_MADE_HOT_CHANGED: hear('hot'),
      MSG_CHESS_SELF_MADE_NEW_CHANGED: hear('newest'),
    });
    this.tabs.fOnChosen = (index) => this.select(kinds[index]!);
    this.select('recommend');
  }
  private select(kind: RankType): void {
    this.curSelectedPage = kind;
    this.show();
    this.boards.jumpToHead();
    if (this.page.entries.length === 0) this.ask();
  }
  private show(): void {
    this.boards.setDatas(this.page.entries);
    this.emptyPage.node.active = false;
  }
  /** Asks the host for the list. Without an answer the player sees that the list is empty, and can ask again. */
  private ask(): void {
    this.emptyPage.node.active = false;
    game.mgrChineseChessSelfMade.tryGetRankList(this.curSelectedPage);
    this.waiting?.stop();
    this.waiting = Timer.callLater(
      HOST_DELAY,
      () => {
        this.emptyPage.node.active = this.page.entries.length === 0;
      },
      this,
    );
  }
  onTouchButtonFill(): void {
    this.ask();
  }
  private play(rankUserItem: BoardEntry): void {
    const fOnDialogClose = () => this.boards.refreshActiveCells();
    game.mgrDirector.openDialog('vChineseChessSelfMadeChallengeDialog', { rankUserItem, fOnDialogClose });
  }

  private get cooling(): number {
    const passed = (game.mgrGameTimer.getRealWorldTime() - this.page.at) / 1000;
    return Math.max(0, Math.min(REFRESH_INTERVAL, REFRESH_INTERVAL - passed));
  }
  override update(): void {
    if (this.isResourceLoaded()) this.labelRefreshTime.string = this.cooling > 0 ? formatTime(this.cooling, '%M:%S') : '可刷新';
  }
  onTouchButtonRefresh(): void {
    if (this.cooling > 0) game.mgrTip.showMsgTip('冷却中...');
    else this.ask();
  }
  onTouchButtonRewardPreview(): void {
    game.mgrDirector.openDialog('vChineseChessSelfMadeRankRewardDialog');
  }
}
