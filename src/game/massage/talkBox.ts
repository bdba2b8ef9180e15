/*
 * Lays out the speech box and runs one exchange in it at a time. `say` shows the speaker and types
 * the line; then it either reports −1 at once or lets `offer` show up to two answers. A tap
 * carries out the effects, hides the box and reports the answer's index. Prices and effects come
 * from the owner's callbacks, so the box itself takes no money.
 */
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { Place } from '@/kit/build';
import { show } from '@/kit/build';
import { color } from '@/kit/style';
import { TypedLine } from '@/kit/TypedLine';
import { area, column, group, image, mainButton, panel, plainButton, row, text } from '@/kit/words';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { Line } from './MassageEventPlayer';
import type { MassageEffect } from './rows';

/** The masseur's words, with two answers below them. */
export const talkBox = (place: Place) =>
  group(
    'nodeDialogue',
    panel(
      [
        row(
          [
            image('spriteHead', 62),
            column([text('labelWho', 'name', { color: color.plate }), text('labelDialogue', 'body', { width: 320 })], {
              gap: 4,
              items: 'start',
              width: 330,
              height: 92,
            }),
          ],
          { gap: 12, items: 'start' },
        ),
        row(
          [
            area({ width: 196, height: 54 }, [
              mainButton('buttonOption1', '好', { width: 196, height: 52, size: 19, label: 'labelOption1', x: 0, y: 0 }),
            ]),
            area({ width: 196, height: 54 }, [
              plainButton('buttonOption2', '好', { width: 196, height: 52, size: 19, label: 'labelOption2', x: 0, y: 0 }),
            ]),
          ],
          { gap: 12, height: 54 },
        ),
      ],
      { width: 440, height: 182, gap: 6, padding: 14 },
    ),
    { ...place, hidden: true },
  );

interface Parts {
  nodeDialogue: Node;
  spriteHead: Sprite;
  labelWho: Label;
  labelDialogue: Label;
  buttonOption1: ScleableButton;
  buttonOption2: ScleableButton;
  labelOption1: Label;
  labelOption2: Label;
}
export interface Speaker {
  name: string;
  portrait: string;
}

/** Types a line, then offers its answers. `use` carries out an answer's effect. */
export class TalkBox {
  private readonly line: TypedLine;

  constructor(
    private readonly parts: Parts,
    private readonly use: (effect: MassageEffect) => unknown,
    private readonly price: (effect: MassageEffect) => number,
    /** False in the settlement, where only an answer's first effect counts. */
    private readonly bBoth = true,
  ) {
    this.line = new TypedLine(parts.labelDialogue);
  }

  hide(): void {
    // A line still being typed would otherwise reach its end in a hidden box, and offer answers or
    // call `done` there.
    this.line.stop();
    this.parts.nodeDialogue.active = false;
  }
  say(speaker: Speaker, line: Line, done: (answer: number) => void): void {
    const { nodeDialogue, spriteHead, labelWho, buttonOption1, buttonOption2 } = this.parts;
    nodeDialogue.active = true;
    show(spriteHead, `portrait/${speaker.portrait}/face`);
    labelWho.string = speaker.name;
    // The answers of the previous line must not be tapped while the new one is being typed.
    buttonOption1.node.active = false;
    buttonOption2.node.active = false;
    // −1 stands for no answer. The box stays open in that case, so the words remain until the next
    // `say` or `hide`.
    this.line.say(line.text, () => (line.optionTexts.length === 0 ? done(-1) : this.offer(line, done)));
  }
  private offer({ optionTexts, optionEffects, optionEffects2 }: Line, done: (answer: number) => void): void {
    const { buttonOption1, buttonOption2, labelOption1, labelOption2 } = this.parts;
    for (const [i, [button, label]] of (
      [
        [buttonOption1, labelOption1],
        [buttonOption2, labelOption2],
      ] as const
    ).entries()) {
      const says = optionTexts[i];
      // With a single answer `optionTexts[1]` is undefined, and the second button stays hidden.
      button.node.active = says !== undefined;
      if (says === undefined) continue;
      // Only the first effect is priced. An answer without one is looked up as code 1, a change of
      // strength, which is not among the `paidAnswers`.
      const cost = this.price(optionEffects[i] ?? [1]);
      label.string = cost > 0 ? `${says} ${formatNumToStr(cost)}元` : says;
      button.registerOnTouchCallback(() => {
        // A tap during a video is ignored; the box stays open, so the player can still answer
        // afterwards.
        if (game.mgrAd.bInVideo) return;
        // The first effect runs before the second. With `bBoth` false the second entry is `false`
        // and is skipped.
        for (const effect of [optionEffects[i], this.bBoth && optionEffects2[i]]) if (effect) this.use(effect);
        // Has to come before `done`, which may `say` the next line; hiding afterwards would stop
        // that line and close its box.
        this.hide();
        done(i);
      });
    }
  }
}
