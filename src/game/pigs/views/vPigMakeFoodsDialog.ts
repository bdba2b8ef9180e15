import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import type { Figure } from '@/kit/figure';
import { lookLike } from '@/kit/words';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { randomFloat, randomOne } from '@/zvframework/tools/random';
import { dialog } from '@/zvframework/view/view';
import { FeedChoice } from '../feedPanel';
import type prefab from './vPigMakeFoodsDialog.prefab';

const [CORN, SILAGE, BRAN] = [10_003_450, 10_003_451, 10_003_452] as const;
const BITS: Record<number, string> = { [CORN]: 'corn', [SILAGE]: 'silage', [BRAN]: 'bran' };
const WHOLE = 280;
const SHOW = 2;
/** Radii of the soup's surface, and the most pieces on it. */
const SOUP = { x: 140, y: 20, most: 42 } as const;
/** Comments on each ingredient. */
const opinions: Record<number, readonly string[]> = {
  [CORN]: ['玉米是好东西，好东西不能全是。', '光吃玉米？那叫零食。'],
  [SILAGE]: ['青储开胃，不顶饿。', '酸！再酸我就走了。'],
  [BRAN]: ['麦麸垫底，别当主角。', '再放它们要问你是不是缺钱。'],
};

/** The cooking of feed. The reaction of the pigs shows how good the mix is. */
export class vPigMakeFoodsDialog extends dialog<typeof prefab>() {
  /** Ingredients in the pot. They stay in the bag until the mix is cooked. */
  private readonly pot = new Map<number, number>();
  private bCooking = false;
  private choice!: FeedChoice;

  override isShadowEnabled(): boolean {
    return false;
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const cook = addPlayer(this.nodeCook, 0.6);
    cook.scaleX = -0.6;
    cook.play('ty_idle');
    this.figureHead.show('VillageHead', 'idle');
    this.sitDown();
    this.stir(1.7);
    tween(this.nodeFire).to(0.35, { scaleY: 1.14 }).to(0.35, { scaleY: 0.94 }).repeat().start();
    const inPot = (itemId: number) => this.pot.get(itemId) ?? 0;
    const left = (itemId: number) => game.mgrBag.getItemAmount(itemId) - inPot(itemId);
    this.choice = new FeedChoice(this, {
      foods: () => Object.values(cfg.get_pig_food_db_map()).flatMap(({ id, bCanCook }) => (bCanCook ? id : [])),
      left,
      range: (itemId) => (left(itemId) <= 0 ? [0, 0] : [Math.min(1, left(itemId)), left(itemId)]),
      describe: (itemId) => cfg.get_pig_food_db(itemId)!.desc,
    });
    this.choice.fill();
    this.showMix();
  }

  // ——— ingredients

  onTouchButtonAdd(): void {
    const { current, amount } = this.choice;
    if (this.bCooking) game.mgrTip.showMsgTip('烹饪中');
    else if (current && amount <= 0) game.mgrTip.showMsgTip('食材数量不能为0');
    else if (current) {
      this.pot.set(current, (this.pot.get(current) ?? 0) + amount);
      this.pour(current, amount);
      this.say(randomOne(opinions[current]) ?? '那是给猪吃的！');
      this.showMix();
      this.choice.refresh();
    }
  }
  /** Drops pieces into the soup, one for every two 斤. Old pieces are removed above the limit. */
  private pour(itemId: number, amount: number): void {
    game.mgrSound.play(SOUND.splash);
    for (let i = 0; i < Math.min(12, Math.ceil(amount / 2)); i++) {
      const piece = this.nodeSoup.addChild(picture(`game/pigs/${BITS[itemId] ?? 'root'}`));
      const angle = randomFloat(0, 2 * Math.PI);
      const far = Math.sqrt(randomFloat(0, 1));
      const [x, y] = [Math.cos(angle) * far * SOUP.x, Math.sin(angle) * far * SOUP.y];
      piece.setPosition(x + 60, y + 150 + 14 * i);
      tween(piece)
        .to(0.3 + 0.03 * i, { x, y }, ease.quadIn)
        .to(0.12, { y: y - 5 })
        .to(0.2, { y })
        .start();
    }
    while (this.nodeSoup.children.length > SOUP.most) this.nodeSoup.children[0]!.destroy();
  }
  private showMix(): void {
    const total = [...this.pot.values()].reduce((sum, amount) => sum + amount, 0);
    this.nodeFoodsProgress.active = total > 0;
    this.labelEmpty.node.active = total <= 0;
    lookLike(this.buttonOkAll, total > 0 ? 'main' : 'off');
    let left = -WHOLE / 2;
    for (const [itemId, segment, label] of [
      [CORN, this.nodeItemYuMi, this.percentYuMi],
      [SILAGE, this.nodeItemQinChu, this.percentQinChu],
      [BRAN, this.nodeItemMaiFu, this.percentMaiFu],
    ] as const) {
      const percent = Math.floor(((this.pot.get(itemId) ?? 0) / (total || 1)) * 100 + 0.5);
      segment.active = percent > 0;
      const width = (percent / 100) * WHOLE;
      segment.x = left + width / 2;
      segment.children[0]!.setContentSize(width, 34);
      label.string = width > 34 ? `${percent}%` : '';
      left += width;
    }
  }
  private say(words: string): void {
    this.labelWords.string = words;
    const { nodeWords } = this;
    nodeWords.active = true;
    stopTweens(nodeWords);
    nodeWords.scale = 0;
    tween(nodeWords).to(0.2, { scale: 1 }, ease.backOut).delay(2.4).set({ active: false }).start();
  }

  // ——— cooking

  onTouchButtonOkAll(): void {
    const mix = [...this.pot].filter(([, amount]) => amount > 0).sort(([a], [b]) => a - b);
    if (this.bCooking) game.mgrTip.showMsgTip('烹饪中');
    else if (mix.length === 0) game.mgrTip.showMsgTip('尚未放入任何食材');
    else {
      const [foodId, amount] = game.mgrPig.doCook(mix);
      this.pot.clear();
      this.choice.refresh();
      this.cook(foodId, () => {
        if (foodId) game.mgrTip.addGotItemTip(foodId, amount);
        this.showMix();
      });
    }
  }
  /** Shows the cooking. The result is already in the bag. */
  private cook(foodId: number, done: () => void): void {
    this.bCooking = true;
    const { nodeTip, nodeSpineSmoke } = this;
    nodeTip.active = true;
    nodeSpineSmoke.active = true;
    game.mgrSound.play(SOUND.slopPours);
    this.stir(0.5);
    this.steam();
    this.follow(foodId);
    tween(nodeTip)
      .over(SHOW, (part) => {
        this.progressBarTip.progress = Math.max(0.01, part);
        this.labelTip.string = `烹饪中...${Math.round(part * 100)}%`;
      })
      .call(() => {
        this.bCooking = false;
        nodeTip.active = false;
        nodeSpineSmoke.active = false;
        for (const piece of [...this.nodeSoup.children]) piece.destroy();
        this.stir(1.7);
        this.sitDown();
        done();
      })
      .start();
  }
  private stir(seconds: number): void {
    const { nodePaddle } = this;
    stopTweens(nodePaddle);
    tween(nodePaddle)
      .to(seconds / 2, { angle: 9, x: -128 }, ease.sineInOut)
      .to(seconds / 2, { angle: -5, x: -160 }, ease.sineInOut)
      .repeat()
      .start();
  }
  private steam(): void {
    for (let i = 0; i < 9; i++) {
      const puff = this.nodeSpineSmoke.addChild(picture('game/pigs/puff'));
      const x = -110 + i * 27;
      puff.setPosition(x, -40);
      puff.opacity = 0;
      tween(puff)
        .delay(i * 0.16)
        .to(0.2, { opacity: 200 })
        .to(0.9, { y: 110, x: x * 1.5, scale: 1.8, opacity: 0 })
        .removeSelf()
        .start();
    }
  }

  // ——— reaction of the pigs

  private get noses(): readonly Figure[] {
    return [this.figureNose1, this.figureNose2, this.figureNose3, this.figureNose4];
  }
  private sitDown(): void {
    for (const [i, nose] of this.noses.entries()) nose.show(['pig', 'pigSpotted', 'pig', 'pigBlack'][i]!, 'hungry');
  }
  /** Lets pigs float towards the pot; the better the food, the more of them. */
  private follow(foodId: number): void {
    const { targetIds } = cfg.get_pig_cook_db(1)!;
    const lifted = targetIds.length - 1 - targetIds.indexOf(foodId);
    for (const [i, nose] of this.noses.entries()) {
      if (lifted <= 0 || i > lifted) continue;
      const { node } = nose;
      const { x, y, angle } = node as Node;
      nose.show(['pig', 'pigSpotted', 'pig', 'pigBlack'][i]!, 'happy');
      tween(node)
        .delay(i * 0.12)
        .to(0.7, { y: y + 70 + i * 16, x: x + (-66 - x) * 0.3, angle: angle + (i % 2 ? 12 : -12) }, ease.sineInOut)
        .to(0.5, { y: y + 56 + i * 16 }, ease.sineInOut)
        .to(0.4, { x, y, angle }, ease.quadIn)
        .start();
    }
  }
}
