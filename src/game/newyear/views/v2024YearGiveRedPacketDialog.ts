/*
 * Collects a sum, a greeting and perhaps an extra item, and then hands all three to the New Year
 * manager. Each change of the amount picker runs through fill, which redraws the envelope, the
 * refusal and the OK button. Greeting and item are chosen in any order and kept in fields until OK
 * is tapped. The dialog closes after a gift that went through and stays open after a refusal, so
 * the choices are kept.
 */
import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { type Look, lookOfRank, ownLook } from '@/kit/look';
import { purseText } from '@/kit/purse';
import { lookLike } from '@/kit/words';
import { spend } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './v2024YearGiveRedPacketDialog.prefab';

/**
 * Largest sum the picker allows. It is also the sum at which the seam tears and the last refusal
 * is said.
 */
const MOST = 999;
/** 元 from which each of the five banknotes looks out of the envelope. */
const NOTES = [1, 150, 350, 550, 800];
/**
 * Size of one step, in the same unit as the sum. The envelope shakes when the sum enters another
 * step.
 */
const PAPER = 100;
/**
 * Seconds that the envelope takes to swing back upright.
 */
const CRACKLE = 0.12;

/** Polite refusals of the other player, by the sum from which they are said. */
const refusals: readonly (readonly [from: number, says: string])[] = [
  [0, '……空的？那我收下空的。'],
  [1, '哎呀，不用不用。'],
  [60, '不用不用，太客气了！'],
  [200, '真不能要。……口袋在这边。'],
  [450, '使不得使不得使不得！'],
  [800, '你先别松手，我找个大点的口袋。'],
  [MOST, '……开线了！'],
];

/** Lets the player give another player in the street a red packet. The envelope grows with the sum. */
export class v2024YearGiveRedPacketDialog extends dialog<typeof prefab>() {
  /**
   * The next three fields are the contents of the packet. An id of 0 means that nothing is chosen
   * yet.
   */
  curAmount = 0;
  extraItemId = 0;
  selectedWordId = 0;
  /** Greetings to choose from. They are drawn only once, when the player begins to write. */
  blessingWordIds: number[] = [];
  /**
   * Step of the last shake. No real step is -1, so the first call of crackle gets through even for
   * a sum of 0 and shows the other player.
   */
  private crackled = -1;
  private otherLook!: Look;

  override onResourceLoaded(): void {
    game.mgrNewYear2024.leaveWithStreet(this);
    this.bFullScreen = true;
    const { mgrNewYear2024: feast } = game;
    this.figureRole.showPlayer(ownLook());
    // Has to be set before fill first runs, because crackle draws the other player with this look.
    this.otherLook = lookOfRank(String(feast.getPlayerInfoByRank(feast.tempInteractiveRank)?.clothStr ?? ''));
    this.labelMoney.string = purseText();
    // Set before the range, so that a change reported while the range is being set reaches fill as
    // well.
    this.pickerMoney.fOnChanged = (amount) => this.fill(amount);
    this.pickerMoney.setRange(0, MOST, 0);
  }

  private fill(amount: number): void {
    this.curAmount = amount;
    this.showButton();
    const notes = [this.spriteNote1, this.spriteNote2, this.spriteNote3, this.spriteNote4, this.spriteNote5];
    for (const [i, { node }] of notes.entries()) {
      // How far the note is out, from 0 to 1. It appears at 0.35 and is fully out 78 above its
      // threshold: the second note starts at 150 with y = 34 + 18.9 - 6 = 46.9, and at 228 it has
      // y = 82.
      const out = Math.max(0, Math.min(1, (amount - NOTES[i]!) / 120 + 0.35));
      node.active = amount >= NOTES[i]!;
      node.y = 34 + 54 * out - 6 * i;
      // Notes fan outwards from the middle: at x = -36 a note that is fully out turns by 12.24,
      // and the one at x = 0 stays upright.
      node.angle = -node.x * 0.34 * out;
    }
    this.nodeSeam.active = amount === MOST;
    // Grows from 0.84 for an empty envelope to 1.1 for a full one.
    this.nodeEnvelope.scaleX = 0.84 + 0.26 * (amount / MOST);
    // Takes the last entry whose sum is reached, so the list must stay in ascending order: 250
    // gives the line for 200. The entry for 0 makes sure that one is found.
    this.other.say(refusals.findLast(([from]) => amount >= from)![1]);
    this.crackle(Math.floor(amount / PAPER));
  }
  private showButton(): void {
    // Needs both a sum and a greeting, so fill and write both call this after storing their part.
    // It changes the look alone; tapping is still handled in onTouchButtonOk.
    lookLike(this.buttonOk, this.curAmount > 0 && this.selectedWordId ? 'main' : 'off');
  }
  /** Shakes the envelope at each full hundred. */
  private crackle(hundreds: number): void {
    // Sums within the same hundred don't shake again: 230 to 260 does nothing, 199 to 200 does.
    // Going down across a hundred shakes too.
    if (hundreds === this.crackled) return;
    this.crackled = hundreds;
    // The other player looks happy even while refusing.
    this.figureOther.showPlayer(this.otherLook, hundreds > 0 ? 'ty_idle02' : 'ty_idle');
    const { nodeEnvelope: paper } = this;
    // A shake still running would pull the angle to 0 against the new start.
    stopTweens(paper);
    // Odd hundreds start from 3 and even ones from -3, so neighbouring steps swing to opposite
    // sides.
    paper.angle = hundreds % 2 ? 3 : -3;
    tween(paper).to(CRACKLE, { angle: 0 }, ease.backOut).start();
  }

  // ——— words and extra item

  onTouchButtonSelectWord(): void {
    // Drawing just while the list is empty keeps the same greetings if the player opens the choice
    // again.
    if (this.blessingWordIds.length === 0) this.blessingWordIds = game.mgrNewYear2024.getRandom3BlessingWordIds();
    for (const [i, [button, label]] of (
      [
        [this.buttonOption1, this.labelOption1],
        [this.buttonOption2, this.labelOption2],
        [this.buttonOption3, this.labelOption3],
      ] as const
    ).entries()) {
      const row = cfg.get_year2024_red_packet_word_pool_db(this.blessingWordIds[i] ?? 0);
      // With fewer than three greetings the spare buttons are hidden, so write isn't reached with
      // an index that has no id.
      button.node.active = row !== undefined;
      label.string = row?.shorContent ?? '';
    }
    this.nodeOption.active = true;
    this.nodeAbout.active = false;
  }
  private write(index: number, touch: Touch): void {
    // Touches that don't count as a click, such as a drag, must not choose a greeting.
    if (!touch.isClick()) return;
    this.selectedWordId = this.blessingWordIds[index]!;
    this.showButton();
    this.labelBlessing.string = cfg.get_year2024_red_packet_word_pool_db(this.selectedWordId)!.content;
    this.nodeOption.active = false;
    this.nodeAbout.active = true;
    // The greeting is final: without this button the choice can't be opened again.
    this.buttonSelectWord.node.active = false;
  }
  onTouchButtonOption1(touch: Touch): void {
    this.write(0, touch);
  }
  onTouchButtonOption2(touch: Touch): void {
    this.write(1, touch);
  }
  onTouchButtonOption3(touch: Touch): void {
    this.write(2, touch);
  }
  onTouchButtonAddExtraItem(): void {
    game.mgrDirector.openDialog('vBagDialog', { bYear2024Give: true, fOnClick: (itemId: number) => this.take(itemId) });
  }
  /**
   * Remembers the item without taking it from the bag; it goes to giveRedPacket with the rest.
   * Picking another item replaces the first.
   */
  private take(itemId: number): void {
    if (game.mgrBag.getItemAmount(itemId) < 1) {
      game.mgrTip.showMsgTip('物品数量不足,不能赠送！');
      return;
    }
    const { icon, name } = cfg.get_item_template_db(itemId)!;
    this.extraItemId = itemId;
    this.spriteExtraItem1.loadSpriteFrameAdaptDouble(icon);
    this.labelExtra.string = name;
  }

  onTouchButtonOk(): void {
    // Further taps while the dialog closes must not give a second packet.
    if (this.bClosing) return;
    // If there is a reason against the packet, spend is skipped and give runs at once, so that its
    // message can be shown. Otherwise give waits as the callback of spend.
    if (game.mgrNewYear2024.whyNoRedPacket(this.curAmount, this.selectedWordId)) this.give();
    else spend(this.curAmount, () => this.give());
  }
  private give(): void {
    const refused = game.mgrNewYear2024.giveRedPacket(this.curAmount, this.selectedWordId, this.extraItemId);
    game.mgrTip.showMsgTip(refused ?? '赠送成功!');
    if (!refused) this.closeDialog();
  }
}
