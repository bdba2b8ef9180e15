/*
 * Builds the cards with − and + on which the player puts together a plan or a crew, and handles
 * their touches. A plan card keeps its chosen row itself and reports each change, upon which the
 * price of all cards together is summed and passed to the keeper and the panel. A hiring card
 * keeps no count: it hands touches to its owner and shows the number that it is given. The
 * builders attach the component and its labels first, and `tryStart` has to run before a card is
 * of use.
 */
import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { pop } from '@/kit/bite';
import { cover, fill, name, picture, show, words } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import type { SpeakingPortrait } from '@/kit/SpeakingPortrait';
import { color } from '@/kit/style';
import { plainButton } from '@/kit/words';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { likesOf } from './likes';
import { mindBudget } from './mindBudget';

const signed = (sign: string): { node: Node; button: ScleableButton } => {
  const node = plainButton('', sign, { width: 46, height: 44, size: 26 }).build();
  return { node, button: node.getComponent(ScleableButton)! };
};
export const money = (yuan: number): string => `${formatNumToStr(yuan)}元`;

interface Row {
  id: number;
  desc: string;
  put: number;
  typeName?: string;
}
/** Steps through the rows of one kind, from the cheapest to the dearest. */
abstract class ProducerStepper extends Component {
  /**
   * Selects the rows that a subclass offers, so it must be set before `tryStart` reads them.
   */
  devType = 1;
  btnReduce!: ScleableButton;
  btnAdd!: ScleableButton;
  labelDesc!: Label;
  labelCount!: Label;
  labelName!: Label;
  /**
   * 0 until `tryStart` has chosen the first row; `startSteps` relies on this to leave out cards
   * that haven't started.
   */
  id = 0;
  private ids: readonly number[] = [];
  private fOnChange: () => void = () => {};

  protected abstract rows(): readonly Row[];

  /**
   * Notes the order of the ids before the first `fillData`, which compares against both ends of
   * the list. There must be at least one row. The first fill already calls `fOnChange`, so the
   * owner hears of the initial choice without a touch.
   */
  tryStart(fOnChange: () => void): void {
    this.fOnChange = fOnChange;
    this.ids = this.rows().map(({ id }) => id);
    this.btnReduce.registerOnTouchCallback(() => this.step(-1));
    this.btnAdd.registerOnTouchCallback(() => this.step(1));
    this.fillData(this.ids[0]!);
  }
  private step(by: number): void {
    // Beyond either end the index finds nothing, so the choice stays and doesn't wrap around: − on
    // the first row looks up index -1 and gets undefined.
    const next = this.ids[this.ids.indexOf(this.id) + by];
    if (next === undefined) return;
    this.fillData(next);
    pop(this.labelDesc.node);
  }
  /**
   * Looked up afresh from the table, so only `id` is state. Before the start no row matches and
   * the result is undefined in spite of the type.
   */
  get row(): Row {
    return this.rows().find(({ id }) => id === this.id)!;
  }
  fillData(id: number): void {
    this.id = id;
    const { desc, put, typeName } = this.row;
    this.labelDesc.string = desc;
    this.labelCount.string = money(put);
    // Rows without a type name keep the title that the card was built with.
    if (typeName) this.labelName.string = typeName;
    // Dimming is only a hint that the end is reached. The button still takes touches, and `step`
    // ignores them.
    this.btnReduce.node.opacity = id === this.ids[0] ? 110 : 255;
    this.btnAdd.node.opacity = id === this.ids.at(-1) ? 110 : 255;
    // Comes last, because the listener reads `id` and `row` of this card.
    this.fOnChange();
  }
}
export const DEV = { input: 1, time: 2 } as const;
export class ProducerChangeDev extends ProducerStepper {
  protected rows(): readonly Row[] {
    return Object.values(this.devType === DEV.input ? cfg.get_producer_dev_put_db_map() : cfg.get_producer_dev_time_db_map());
  }
}
/**
 * These numbers are compared with the `type` column of the test rows, so they have to change
 * together with it.
 */
export const TEST = { music: 1, wanfa: 2, func: 3, paint: 4 } as const;
export class ProducerChangeTest extends ProducerStepper {
  protected rows(): readonly Row[] {
    return Object.values(cfg.get_producer_game_test_db_map()).filter(({ type }) => type === this.devType);
  }
}
/**
 * Matches the `type` column of the market rows in the same way.
 */
export const ONLINE = { activity: 1, ad: 2, run: 3 } as const;
export class ProducerChangeOnline extends ProducerStepper {
  protected rows(): readonly Row[] {
    return Object.values(cfg.get_producer_market_db_map()).filter(({ type }) => type === this.devType);
  }
}

interface PlanPanel {
  labelBudget: Label;
  keeper: SpeakingPortrait;
  context: { fOnChange?(price: number): void };
}
/** Starts the steppers of a plan. Names what this kind of game needs most, and reports the price of the whole plan after each change. */
export function startSteps({ labelBudget, keeper, context }: PlanPanel, steps: readonly ProducerStepper[]): void {
  labelBudget.string = `最看重：${likesOf(game.mgrProducer.getInfo()?.typeId ?? 0)}`;
  const mind = mindBudget(keeper);
  const tell = () => {
    // Cards start one after another and each start calls this. With three cards the first call
    // sums one price, the second two and the third all; the check of `id` keeps it from reading
    // the price of a missing row.
    const price = steps.reduce((sum, { id, row }) => (id ? sum + row.put : sum), 0);
    mind(price);
    context.fOnChange?.(price);
  };
  // All cards share one listener, so a change on any of them reports the price of the whole plan
  // and not a difference.
  for (const step of steps) step.tryStart(tell);
}

/** A card with the chosen row, its price, and the buttons − and +. */
export const stepper = <const N extends string, S extends ProducerStepper>(
  field: N,
  Kind: new () => S,
  devType: number,
  look: { icon: string; says: string; width: number; helps: string },
): Piece<{ [K in N]: S }> =>
  piece(() => {
    const node = new Node();
    cover(node, 'card');
    const { node: title, label: labelName } = words(look.says, 'title');
    // The text is 8 narrower than the card on each side and shrinks if a description is too long,
    // since the card's height is fixed.
    const { node: desc, label: labelDesc } = words('', 'name', { width: look.width - 16, textAlign: 'center', overflow: 'shrink', size: 21 });
    const { node: price, label: labelCount } = words('', 'number', { color: color.tomatoDark });
    const [less, more] = [signed('−'), signed('+')];
    const buttons = new Node();
    for (const child of [less.node, more.node]) buttons.addChild(child);
    // Pushes the buttons towards the edges: on a card 240 wide the gap is 90, which with two
    // buttons of 46 makes 182. Below a width of 166 the gap stays at 16.
    fill(buttons, 'row', [], { gap: Math.max(16, look.width - 150) });
    const { node: helps } = words(look.helps, 'note');
    for (const child of [picture(`icon/${look.icon}`, { width: 60, height: 60 }), title, desc, price, buttons, helps]) node.addChild(child);
    fill(node, 'column', [], { gap: 5, width: look.width, height: 244, padding: { top: 12, bottom: 8 } });
    const component = node.addComponent(Kind);
    // Assigned after construction, because the field initialiser would otherwise set `devType`
    // back to 1.
    Object.assign(component, { devType, btnReduce: less.button, btnAdd: more.button, labelName, labelDesc, labelCount });
    return name(node, field, component);
  });

/** One kind of colleague in the hiring list. The list keeps the count. */
export class ProducerChangeHire extends Component {
  btnReduce!: ScleableButton;
  btnAdd!: ScleableButton;
  labelDesc!: Label;
  labelCount!: Label;
  labelCost!: Label;
  spriteFace!: Sprite;

  /**
   * The person must exist and have at least one look, as the first one supplies the face. A touch
   * changes nothing here; the owner decides whether the count may change and then calls
   * `fillData`.
   */
  tryStart(personId: number, fOnReduce: () => void, fOnAdd: () => void): void {
    const { name: called, price, looks } = cfg.get_producer_person_db(personId)!;
    this.labelDesc.string = called;
    this.labelCost.string = money(price);
    show(this.spriteFace, `portrait/${looks[0]}/face`);
    this.btnReduce.registerOnTouchCallback(() => fOnReduce());
    this.btnAdd.registerOnTouchCallback(() => fOnAdd());
    this.fillData(0);
  }
  fillData(count: number): void {
    this.labelCount.string = String(count);
    this.labelCount.node.color = count > 0 ? color.leafDark : color.ink2;
    // Only − is dimmed, at a count of 0. This card knows no upper limit, so + looks the same at
    // any count.
    this.btnReduce.node.opacity = count > 0 ? 255 : 110;
  }
}
export const hireRow = <const N extends string>(field: N): Piece<{ [K in N]: ProducerChangeHire }> =>
  piece(() => {
    const node = new Node();
    cover(node, 'card');
    // Left without a picture until `tryStart` knows whose face to show.
    const face = picture('', { width: 58, height: 58 });
    const { node: called, label: labelDesc } = words('', 'title');
    const { node: cost, label: labelCost } = words('', 'note');
    // The fixed width keeps − and + in place when the count grows from one digit to two.
    const { node: count, label: labelCount } = words('0', 'bigNumber', { width: 34, textAlign: 'center', overflow: 'shrink' });
    const [less, more] = [signed('−'), signed('+')];
    const line = (children: readonly Node[], gap: number) => {
      const box = new Node();
      for (const child of children) box.addChild(child);
      return fill(box, 'row', [], { gap });
    };
    const beside = new Node();
    beside.addChild(line([called, cost], 8));
    beside.addChild(line([less.node, count, more.node], 8));
    fill(beside, 'column', [], { gap: 4, items: 'start' });
    node.addChild(face);
    node.addChild(beside);
    fill(node, 'row', [], { gap: 6, width: 230, height: 90, padding: { left: 6, right: 2 } });
    const component = node.addComponent(ProducerChangeHire);
    Object.assign(component, {
      btnReduce: less.button,
      btnAdd: more.button,
      labelDesc,
      labelCount,
      labelCost,
      spriteFace: face.getComponent(Sprite)!,
    });
    return name(node, field, component);
  });
