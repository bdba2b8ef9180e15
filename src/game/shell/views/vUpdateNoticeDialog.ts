import { SCROLL, type ScrollView } from '@/engine/scrollView';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { dialog } from '@/zvframework/view/view';
import type { UpdateNoticeRow } from '../rows';
import type prefab from './vUpdateNoticeDialog.prefab';

const sections = [
  ['update', '[内容更新]'],
  ['optimize', '[优化调整]'],
  ['bug', '[bug修复]'],
] as const;
const HISTORY_FIRST = 2;
const HISTORY_MORE = 5;
const WIDTH = 520;

const dashes = '-'.repeat(28);
const dateOf = ({ year, month, day }: UpdateNoticeRow): string => `${year}-${month}-${day}`;

/** Three pages: the latest changes, a word of welcome, and older changes. */
export class vUpdateNoticeDialog extends dialog<typeof prefab, { showTip?: boolean }>() {
  /** Number of older notices that are in the list already. */
  private shown = 0;

  override onResourceLoaded(): void {
    if (this.context.showTip) for (const page of [0, 1]) game.mgrTip.setCountBadgeValue(this.tabsPages.tab(page), 1, 'vMark', 6, 8);
    this.addNotice(this.listCurrent, game.mgrUpdateNotice.getUpdateCur(), '最近更新');
    MsgHandler.registerListeners(this, { SDK_ADD_SUBSCRIBE_RESULT: this.showSubscribe });
    this.showSubscribe();
    this.listHistory.node.on(SCROLL.pastEnd, () => this.addHistory(HISTORY_MORE), this);
    // With a single notice there are no older ones.
    this.tabsPages.tab(2).active = game.mgrUpdateNotice.getUpdateHistroys().length > 0;
    this.tabsPages.fOnChosen = (index) => this.showPage(index);
    this.tabsPages.choose(1);
  }

  private showSubscribe(): void {
    const subscribes = game.mgrChannel.canSubscribe('2');
    this.buttonSubscribe.node.active = subscribes;
    this.buttonCloseSubscribe.node.active = subscribes;
    this.buttonClose.node.active = !subscribes;
  }
  private showPage(page: number): void {
    for (const [index, list] of [this.listCurrent, this.listWelcome, this.listHistory].entries()) list.node.active = index === page;
    if (page < 2) game.mgrTip.setCountBadgeValue(this.tabsPages.tab(page), 0);
    else if (this.shown === 0) this.addHistory(HISTORY_FIRST);
  }
  private addHistory(most: number): void {
    const older = game.mgrUpdateNotice.getUpdateHistroys().toReversed();
    for (const notice of older.slice(this.shown, this.shown + most)) {
      this.addNotice(this.listHistory, notice, dateOf(notice[0]!));
      this.shown++;
    }
  }

  private addNotice(list: ScrollView, notice: UpdateNoticeRow[], title: string): void {
    if (notice.length === 0) return;
    const add = (text: string, kind: 'name' | 'title' | 'label', ink: number = color.ink) =>
      list.content.addChild(words(text, kind, { width: WIDTH, color: ink }).node);
    add(`${dashes}${title}${dashes}`, 'label');
    for (const [field, heading] of sections) {
      // A heading is shown only if the first row of the notice has a line for it. Otherwise later lines belong to the section above.
      if (notice[0]![field]) add(heading, 'title', color.plate);
      for (const row of notice) if (row[field]) add(row[field], 'label');
    }
  }

  onTouchButtonSubscribe(): void {
    game.mgrSdk.addSubscribe('2');
  }
  onTouchButtonCloseSubscribe(): void {
    this.closeDialog();
  }
}
