/*
 * Runs the newspaper page: it fills in the day's article and its comments once on loading, then
 * only switches what is visible. `selectMenuIdx` decides which tab is marked and which content is
 * shown. Within the first tab, `showArticle` swaps between the teaser card and the full text, and
 * the back button undoes that step before it leaves the page.
 */
import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { show } from '@/kit/build';
import { phoneAppView } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { CommentLine } from '../CommentLine';
import type prefab from './vPhoneNews.prefab';

/** Pictures of the countryside, by season from spring to winter. */
const scenes = ['fields', 'river', 'woods', 'village'];
const [IDLE, CHOSEN] = [color.ink, color.white];

/** The town's newspaper: the countryside, the neighbours, and useful news. */
export class vPhoneNews extends phoneAppView<typeof prefab>() {
  selectMenuIdx = 0;

  override onResourceLoaded(): void {
    this.buildUI();
    this.fillData();
    super.onResourceLoaded();
  }
  buildUI(): void {
    this.buttonDetail1.setActionEnable(false);
    // Seasons count from 1, so season 1 takes `fields` and season 4 takes `village`.
    show(this.spriteSeason, `scene/${scenes[game.mgrGameTimer.getSeason() - 1]}`);
    this.selectMenu(0);
  }
  /** Fills in the article once, when the phone is opened, so that it doesn't change while it is read. */
  fillData(): void {
    game.mgrFarm.refreshNewsInfo();
    const news = game.mgrFarm.getCurNewsInfo();
    const row = news && cfg.get_farm_news_db(news.newsId);
    // Without news, or without a row for it, the article's labels and comments stay as they were
    // built.
    if (!row) return;
    this.labelTitle1.string = this.labelHead1.string = row.title;
    this.labelDetail1.string = row.desc;
    // Line breaks would waste room in the teaser.
    this.labelTeaser1.string = row.desc.replaceAll('\n', '');
    // Lines are added without removing earlier ones, so a second call would show the comments
    // twice.
    for (const id of news.commentIds) this.nodeComments.addChild(this.generateCommentItem(id));
  }
  generateCommentItem(commentId: number): Node {
    const { npcName, comment } = cfg.get_farm_news_comment_db(commentId)!;
    return new CommentLine(`<color=#1D90AD>${npcName}:</c><color=#645B5B>${comment}</color>`);
  }

  /**
   * Closes an article left open, which also brings the tabs back, and starts again at the first
   * tab.
   */
  override doShow(): void {
    this.backMenu();
    this.selectMenu(0);
  }
  /**
   * `index` counts from 0, while the names of the pieces count from 1.
   */
  selectMenu(index: number): void {
    this.selectMenuIdx = index;
    this.refreshMenuBtns();
    this.refreshContents();
  }
  refreshMenuBtns(): void {
    const marks = [this.active1, this.active2, this.active3];
    for (const [i, label] of [this.labelMenu1, this.labelMenu2, this.labelMenu3].entries()) {
      marks[i]!.active = i === this.selectMenuIdx;
      label.node.color = i === this.selectMenuIdx ? CHOSEN : IDLE;
    }
  }
  refreshContents(): void {
    for (const [i, content] of [this.nodeContent1, this.nodeContent2, this.nodeContent3].entries()) content.active = i === this.selectMenuIdx;
  }

  openMenu1Tetail(): void {
    this.showArticle(true);
    this.scrollViewDetail.scrollToTop();
  }
  backMenu(): void {
    this.showArticle(false);
  }
  /**
   * The tabs are hidden along with the card, so the player can't change tabs while the article is
   * open.
   */
  private showArticle(bArticle: boolean): void {
    this.nodeContent1Detail.active = bArticle;
    this.buttonDetail1.node.active = !bArticle;
    this.nodeMenu.active = !bArticle;
  }

  onTouchButtonMenu1(): void {
    this.selectMenu(0);
  }
  onTouchButtonMenu2(): void {
    this.selectMenu(1);
  }
  onTouchButtonMenu3(): void {
    this.selectMenu(2);
  }
  onTouchButtonDetail1(): void {
    this.openMenu1Tetail();
  }
  /**
   * Goes back one level at a time: from the article to the card, and from there out of the page.
   */
  override onTouchButtonBack(): void {
    if (!this.nodeContent1Detail.active) super.onTouchButtonBack();
    else this.backMenu();
  }
}
