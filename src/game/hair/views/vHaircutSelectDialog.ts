import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { purseText } from '@/kit/purse';
import { color } from '@/kit/style';
import { isSistersLife } from '@/world/role/whoseLife';
import { mark } from '@/world/stage/thought';
import { spend } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { openSalon } from '../salon';
import type prefab from './vHaircutSelectDialog.prefab';
import { vHaircutSelectItem } from './vHaircutSelectItem';

const PAGE = 2;
/** The first of the women's styles; all higher ids are women's styles too. */
const FIRST_WOMENS_STYLE = 124_001_008;
/** Seconds between two snips. */
const SNIP_SECONDS = 0.4;
const SNIPS = 4;
/** Seconds for which the result is shown. */
const RESULT_SECONDS = 2.6;
const verdicts = ['好了。睁眼。', '像你，又不像你。', '别谢我，谢剪刀。', '左边也是你。右边也是。'];
const greetings = ['相信我。', '相信我，就修一点点。', '别动。动了算你设计的。', '镜子里那位，已经答应了。'];

/** A haircut: the player chooses between two mirrors at a time. */
export class vHaircutSelectDialog extends dialog<typeof prefab>() {
  private sitter!: Spine;
  /** Whether the haircut has begun. */
  private bCut = false;
  private items: vHaircutSelectItem[] = [];
  private ids: readonly number[] = [];
  private curPageId = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.sitter = openSalon(this, randomOne(greetings)!);
    this.items = Array.from({ length: PAGE }, (_, i) => {
      const item = new vHaircutSelectItem({ fOnClickSelect: (styleId) => this.choose(styleId) });
      this.nodeHairstyle.addChild(item).setPosition((i - (PAGE - 1) / 2) * 220, 0);
      return item;
    });
    const all = game.mgrHaircut.getOwnedHairStyleArr();
    // First the styles that the player has brought, latest first. Then the sister sees the women's styles first.
    const rank = (id: number) => (game.mgrHaircut.isTakedHairStyleId(id) ? -all.indexOf(id) : isSistersLife() && id >= FIRST_WOMENS_STYLE ? 1 : 2);
    this.ids = [...all].sort((a, b) => rank(a) - rank(b));
    this.labelHairStyleCount.string = String(this.ids.length);
    this.labelMoney.string = purseText();
    this.showPage(0);
  }
  private showPage(page: number): void {
    this.curPageId = page;
    for (const [i, item] of this.items.entries()) {
      const styleId = this.ids[page * PAGE + i];
      item.active = styleId !== undefined;
      if (styleId) item.fillData(styleId);
    }
  }
  private choose(styleId: number): void {
    if (!this.bClosing && !this.bCut && game.mgrHaircut.canHaircut(styleId, true))
      spend(cfg.get_hair_style_db(styleId)!.price ?? 0, () => this.cut(styleId));
  }
  private cut(styleId: number): void {
    if (!game.mgrHaircut.doHaircut(styleId)) return;
    this.bCut = true;
    this.nodeChoice.active = false;
    this.labelTony.string = '别动。';
    this.labelMoney.string = purseText();
    for (let i = 0; i < SNIPS; i++) Timer.callLater(i * SNIP_SECONDS, () => this.snip(i), this);
    Timer.callLater(SNIPS * SNIP_SECONDS, () => this.reveal(styleId), this);
  }
  private snip(i: number): void {
    const word = mark(this.nodeSnips, '咔嚓', color.ink, 0).setPosition(i % 2 ? 44 : -44, 0);
    tween(word).to(SNIP_SECONDS, { y: 34 }).to(SNIP_SECONDS, { y: 60, opacity: 0 }).removeSelf().start();
  }
  /** Shows the new hair in the mirror, then closes. */
  private reveal(styleId: number): void {
    game.mgrGame.tryUpdateRoleAppearance(this.sitter);
    this.sitter.trySetAttachment('face', 'wow');
    this.figureTony.show('NPCTony', 'idle2');
    this.labelTony.string = randomOne(verdicts)!;
    this.nodeResult.active = true;
    this.reflection.show(styleId);
    this.nodeResult.scale = 0.3;
    tween(this.nodeResult).to(0.35, { scale: 1 }, ease.backOut).start();
    Timer.callLater(RESULT_SECONDS, () => this.closeDialog(), this);
  }

  onTouchButtonNextPage(): void {
    const pages = Math.max(1, Math.ceil(this.ids.length / PAGE));
    if (this.curPageId + 1 < pages) this.showPage(this.curPageId + 1);
    else game.mgrTip.showMsgTip('已经是最后一页了！');
  }
  onTouchButtonPrePage(): void {
    if (this.curPageId > 0) this.showPage(this.curPageId - 1);
    else game.mgrTip.showMsgTip('前面没有了！');
  }
}
