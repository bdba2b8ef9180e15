/*
 * Shows the season's board and its rewards in two lists, with the player's own line below the
 * board. Loading sets up the lists first, then asks for the board and the player's entry, and
 * fills the page at once with what is known. The answers update it later, and both paths end in
 * `showOwn`, which reads the player's entry from `mgrRank`.
 */
import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vRankListDialog.prefab';
import type { vRankListItem } from './vRankListItem';
import type { vRankRewardListItem } from './vRankRewardListItem';

const BOARD = '1';
/**
 * Positions of the tabs, as `fOnChosen` receives them.
 */
const PAGE = { rank: 0, reward: 1 } as const;

/** The board of this season's challenge: the players with the most money, and the rewards by rank. */
export class vRankListDialog extends dialog<typeof prefab>() {
  private rankInfoArr: RankUser[] = [];
  curMenuIdx: number = PAGE.rank;
  private ranks!: ReuseList<RankUser, vRankListItem>;
  private rewards!: ReuseList<number, vRankRewardListItem>;

  override onResourceLoaded(): void {
    // Registered before the request below, so that the answer finds its listener however soon it
    // comes.
    MsgHandler.registerListeners(this, { SDK_GET_RANK_USER_INFO_RESULT: this.showOwn });
    this.ranks = this.nodeRankList.setCells('vRankListItem', (cell: vRankListItem, entry: RankUser) => cell.fillData(entry));
    this.rewards = this.nodeRewardList.setCells('vRankRewardListItem', (cell: vRankRewardListItem, id: number) => cell.fillData(id));
    this.tabsPages.fOnChosen = (page) => {
      this.curMenuIdx = page;
      this.nodeRank.active = page === PAGE.rank;
      this.nodeReward.active = page === PAGE.reward;
    };
    const { mgrSdk, mgrRank } = game;
    mgrRank.readBoard((entries) => {
      // The board may arrive after the dialog is gone, when there is nothing left to fill.
      if (!entries || !this.isValid) return;
      this.rankInfoArr = entries;
      this.fillData();
    });
    // A uuid of '0' has no entry to ask for.
    if (mgrSdk.uuid !== '0') mgrSdk.getUserInfoByIdInRank(BOARD, mgrSdk.uuid);
    this.fillData();
  }

  onTouchButtonTitles(): void {
    game.mgrDirector.openDialog('vTitleDialog');
  }

  private fillData(): void {
    this.nodeNoRank.active = this.rankInfoArr.length === 0;
    this.ranks.setDatas(this.rankInfoArr);
    this.rewards.setDatas(game.mgrRank.getCurSeasonRewards());
    this.showOwn();
  }

  private showOwn(): void {
    const own = game.mgrRank.getMyRankInfoHandled();
    // Without an entry the score disappears with its parent, and the rank keeps the first text
    // from the layout.
    this.labelMyScore.node.parent!.active = own !== null;
    if (!own) return;
    this.labelMyRank.string = own.rank ? `第${own.rank}名` : '暂无排名';
    this.labelMyScore.string = String(game.mgrRank.analysisScore(own.score));
  }
}
