import { game } from '@/zvframework/game';
import type { ReuseList } from '@/zvframework/list/ReuseList';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { RankUser } from '@/zvframework/services/mgrSdk';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vRankListDialog.prefab';
import type { vRankListItem } from './vRankListItem';
import type { vRankRewardListItem } from './vRankRewardListItem';

const BOARD = '1';
const SHOWN = 300;
const PAGE = { rank: 0, reward: 1 } as const;

/** Who earned most in this season's challenge, and what it brings. */
export class vRankListDialog extends dialog<typeof prefab>() {
  private rankInfoArr: RankUser[] = [];
  curMenuIdx: number = PAGE.rank;
  private ranks!: ReuseList<RankUser, vRankListItem>;
  private rewards!: ReuseList<number, vRankRewardListItem>;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      SDK_GET_RANK_USER_INFO_LIST_RESULT: this.onList,
      SDK_GET_RANK_USER_INFO_RESULT: this.showOwn,
    });
    this.ranks = this.nodeRankList.setCells('vRankListItem', (cell: vRankListItem, entry: RankUser) => cell.fillData(entry));
    this.rewards = this.nodeRewardList.setCells('vRankRewardListItem', (cell: vRankRewardListItem, id: number) => cell.fillData(id));
    this.tabsPages.fOnChosen = (page) => {
      this.curMenuIdx = page;
      this.nodeRank.active = page === PAGE.rank;
      this.nodeReward.active = page === PAGE.reward;
    };
    const { mgrSdk } = game;
    mgrSdk.getUserInfoListByRankId(
      BOARD,
      Array.from({ length: SHOWN }, (_, i) => String(i + 1)),
    );
    if (mgrSdk.uuid !== '0') mgrSdk.getUserInfoByIdInRank(BOARD, mgrSdk.uuid);
    this.fillData();
  }

  onTouchButtonTitles(): void {
    game.mgrDirector.openDialog('vTitleDialog');
  }

  private onList({ rankId, userInfoList }: { rankId: string; userInfoList?: Record<string, RankUser> }): void {
    if (rankId !== BOARD) return;
    const entries = Object.values(userInfoList ?? {}).sort((a, b) => Number(a.rank) - Number(b.rank));
    if (entries.length === 0) {
      game.mgrTip.showMsgTip('获取排行榜数据失败!');
      return;
    }
    this.rankInfoArr = game.mgrGreyArea.isBlackMan() ? withOwnResult(entries) : entries;
    this.fillData();
  }

  private fillData(): void {
    this.nodeNoRank.active = this.rankInfoArr.length === 0;
    this.ranks.setDatas(this.rankInfoArr);
    this.rewards.setDatas(game.mgrRank.getCurSeasonRewards());
    this.showOwn();
  }

  private showOwn(): void {
    const own = game.mgrRank.getMyRankInfoHandled();
    this.labelMyScore.node.parent!.active = own !== null;
    if (!own) return;
    this.labelMyRank.string = own.rank ? `第${own.rank}名` : '暂无排名';
    this.labelMyScore.string = String(game.mgrRank.analysisScore(own.score));
  }
}

/** Whoever is kept off the board still finds himself where his money would put him. */
function withOwnResult(entries: readonly RankUser[]): RankUser[] {
  const own = game.mgrRank.getMyRankInfoHandled();
  const money = ({ score }: RankUser) => game.mgrRank.analysisScore(score);
  const others = entries.filter(({ uid }) => uid !== own?.uid);
  const all = [...others, ...(own ? [own] : [])].sort((a, b) => money(b) - money(a)).map((entry, i) => ({ ...entry, rank: String(i + 1) }));
  const placed = all.find(({ uid }) => uid === own?.uid);
  if (placed) game.mgrGreyArea.uploadCurRankInfo(placed);
  return all.slice(0, SHOWN);
}
