/*
 * Lets the player pick one of the cars in `GUESSED` and choose an answer to each of its two
 * questions. The touch callbacks are registered when the resource has loaded. They change the
 * selected car or store an answer with `mgrCar`, then call `showStage2`, which redraws the view
 * from the tables and the stored answers. Only the selected car's id is kept here.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { type Answer, GUESSED, type Question } from '../publicity/guess';
import type { StageContext } from '../publicity/Showroom';
import type prefab from './vCarPublicizeStage2.prefab';

/**
 * Counted from 1 to match the widget names. Answers are stored and table entries are read from 0,
 * hence each `- 1` below.
 */
const QUESTIONS = [1, 2] as const;
const ANSWERS = [1, 2] as const;

/** The second stage of the launch: two questions about each covered car, and how the town has answered. */
export class vCarPublicizeStage2 extends view<typeof prefab, StageContext>() {
  private carId: number = GUESSED[0];

  override onResourceLoaded(): void {
    this.figureSeller.show('CarSeller', 'wave');
    for (const [i, carId] of GUESSED.entries()) {
      const n = (i + 1) as 1 | 2 | 3;
      show(this[`spriteCar${n}`], cfg.get_car_db(carId)!.icon);
      this[`buttonCar${n}`].registerOnTouchCallback(() => this.choose(carId));
    }
    for (const q of QUESTIONS)
      for (const a of ANSWERS) this[`buttonAnswer${q}${a}`].registerOnTouchCallback(() => this.answer((q - 1) as Question, (a - 1) as Answer));
  }

  @requireResourceLoaded
  showStage2(): void {
    const { mgrCar } = game;
    const { keyWords, questions } = cfg.get_car_db(this.carId)!;
    for (const [i, carId] of GUESSED.entries()) this[`nodeCar${(i + 1) as 1 | 2 | 3}Select`].active = carId === this.carId;
    this.labelKeyWord.string = keyWords[0] ?? '';
    for (const q of QUESTIONS) {
      const { title, answers } = cfg.get_car_guess_question_db(questions[q - 1]!)!;
      const chosen = mgrCar.getGuessResult(this.carId, (q - 1) as Question);
      this[`labelQuestion${q}`].string = title;
      for (const a of ANSWERS) {
        // A stored result of 1 marks the second answer, because `a - 1` is 1 when `a` is 2. A
        // result other than 0 or 1 marks neither.
        const bChosen = chosen === a - 1;
        this[`labelAnswer${q}${a}`].string = answers[a - 1]!;
        this[`nodeAnswer${q}${a}Select`].active = bChosen;
        // The town's share appears only beside the player's own choice, with two decimals: 37.5 is
        // shown as 37.50%.
        this[`labelTrend${q}${a}`].string = bChosen ? `${mgrCar.getAllPlayerSelectPercent(this.carId, q - 1, a - 1).toFixed(2)}%` : '';
      }
    }
    this.labelGuess.string = mgrCar.isCarSureGuessed(this.carId) ? '已竞猜' : '竞猜';
  }
  private choose(carId: number): void {
    this.carId = carId;
    this.showStage2();
  }
  private answer(question: Question, answer: Answer): void {
    game.mgrCar.setGuessResult(this.carId, question, answer);
    this.showStage2();
  }
  onTouchButtonGuess(): void {
    game.mgrCar.sureGuess(this.carId);
    this.showStage2();
  }
}
