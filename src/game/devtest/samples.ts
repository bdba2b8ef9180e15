/*
 * Sets up named sample screens that show the kit's pieces in chosen states without anyone having
 * to play up to them. The dialogs are described once at load; a sample lays one over the town
 * through `lay`, gets its parts back under the names used in the description, and puts them into
 * their states. The code pad and the arcade game are views instead: a loop registers class and
 * prefab under one name, and the samples open them by that name, so the registration has to come
 * first.
 */
import { people } from '#content/town/people';
import type { Node } from '@/engine/node';
import { arcadeGame } from '@/kit/ArcadeGame';
import { BarrageLine, type BarrageWords, TITLE_COLOR } from '@/kit/barrage';
import { codePad, codePadView } from '@/kit/codePad';
import { type Figure, figure } from '@/kit/figure';
import { giftLayer } from '@/kit/giftLayer';
import { lookOfRank } from '@/kit/look';
import { type MarkedThing, markedThing } from '@/kit/markedThing';
import { mending } from '@/kit/mending';
import { partsOf } from '@/kit/partsOf';
import type { Piece } from '@/kit/piece';
import { fourAnswers, numberCells } from '@/kit/questions';
import { runEnd, runEndView } from '@/kit/RunEnd';
import { reward, rewardStrip } from '@/kit/reward';
import { fullScreenDialog } from '@/kit/screens';
import { skillButton } from '@/kit/skillButton';
import { TypedLine } from '@/kit/TypedLine';
import { area, column, mainButton, panel, row, text } from '@/kit/words';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { registerPrefab, registerView } from '@/zvframework/view/registry';
import type { ViewName } from '@/zvframework/view/view';

/** Shows a piece over the town and returns its parts. */
async function lay<B>(piece: Piece<B>): Promise<B & { node: Node }> {
  await prepareScene('town');
  const parts = partsOf(piece);
  game.mgrDirector.getUIRoot().addChild(parts.node, 900);
  return parts;
}

const rewards = fullScreenDialog({ title: '领东西' }, [
  column(
    [
      panel([row([reward('a'), reward('b'), reward('c'), reward('d')], { gap: 14 })]),
      panel([rewardStrip('strip', { width: 620 })], { padding: { left: 50, right: 50, top: 8, bottom: 8 } }),
    ],
    { gap: 20 },
  ),
]);
const paper = fullScreenDialog({ title: '答题' }, [
  panel([column([text('question', 'story', { width: 640 }), fourAnswers('answers', { label: 'labelOption' })], { gap: 20 })]),
  panel([numberCells('cells', 12, { columns: 3 })]),
]);
const things = fullScreenDialog({ title: '看东西' }, [
  panel([area({ width: 300, height: 300 }, [markedThing('vase', 240, { x: 0, y: 0 })])]),
  panel([mending('house', { good: 'scene/street', bad: 'scene/flood', width: 300, height: 120, way: 'right' })]),
  column([skillButton('skill', 'bell', '敲锣'), skillButton('ready', 'bell', '敲锣')]),
  panel([
    area({ width: 190, height: 300 }, [figure('him', 0.8, { x: -45, y: -130 }), figure('her', 0.8, { x: 50, y: -130 })]) as Piece<{
      /**
       * The cast decides what `lay` returns for these two, so the names here have to match those
       * passed to `figure` above.
       */
      him: Figure;
      her: Figure;
    }>,
  ]),
]);

const pad = codePad('邮政编码', [
  { field: 'nodeSeason', digits: 3, says: '季' },
  { field: 'nodeRank', digits: 6, says: '号' },
]);
/** A code pad alone, which shows the numbers that were entered. */
export class TestCodePad extends codePadView<typeof pad, { numbers?: number[]; onSureCb?(...numbers: number[]): void }>() {
  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.fill(this.context.numbers ?? []);
  }
  protected read(words: string): number[] {
    return game.mgrAccount.splitAccountFullToSeasonAndRank(words);
  }
  protected onSure(numbers: number[]): void {
    // The numbers 7 and 123 show as 7_123. The callback, if the opener passed one, gets them as
    // separate arguments.
    game.mgrTip.showMsgTip(numbers.join('_'));
    this.context.onSureCb?.(...numbers);
  }
}

const run = fullScreenDialog({ title: '憋住不眨眼' }, [column([text('labelPassed', 'bigNumber'), mainButton('buttonBlink', '眨了')])]);
const runOver = runEnd('眨了', { who: 'NPCYiSheng', says: '眨了。我看见了。' });
/** A minimal arcade game: waiting gives points. */
export class TestRun extends arcadeGame<typeof run>() {
  passed = 0;
  runs = 1;
  protected step(dt: number): void {
    this.passed += dt;
    this.labelPassed.string = this.passed.toFixed(1);
  }
  protected restart(): void {
    this.passed = 0;
    this.runs++;
  }
  onTouchButtonBlink(): void {
    // One ticket for each full ten seconds: 34.6 gives 3, and less than 10 gives 0.
    // `TestRunEnd.explain` tells the player this rate, so both have to change together.
    this.blink(Math.floor(this.passed / 10));
  }
  /**
   * Takes the tickets from the caller, so that a sample can end a run without waiting. The score
   * is the time without its fraction: 34.6 counts as 34.
   */
  blink(tickets: number): void {
    this.endRun('TestRunEnd' as ViewName, Math.floor(this.passed), tickets);
  }
}
export class TestRunEnd extends runEndView<typeof runOver>() {
  protected readonly video = 'kvideo_flappybird_revive';
  protected getHighestScore(): number {
    return 20;
  }
  protected explain(): string {
    return '每十秒一张券。眼药水自备。';
  }
  protected note(): string {
    return '眼睛也要下班。';
  }
}
// Runs when the module loads. View and prefab share one name, since `openNamed` and `endRun` are
// given just that name; a further sample view needs a row here.
for (const [name, view, prefab] of [
  ['TestCodePad', TestCodePad, pad],
  ['TestRun', TestRun, run],
  ['TestRunEnd', TestRunEnd, runOver],
] as const) {
  registerView(name, view as never);
  registerPrefab(name, async () => prefab);
}

/**
 * Makes a new list at each call. The spots differ in their flags: one plain, two done with a price
 * change of -20 and 20, and one with `bBack`.
 */
const spots = (): Parameters<MarkedThing['show']>[1] => [
  { x: -50, y: 40, picture: 'icon/magnifying-glass-tilted-left' },
  { x: 40, y: 10, picture: 'icon/magnifying-glass-tilted-left', bDone: true, changePrice: -20 },
  { x: -10, y: -60, picture: 'icon/magnifying-glass-tilted-left', bDone: true, changePrice: 20 },
  { x: 0, y: 0, picture: 'icon/magnifying-glass-tilted-left', bBack: true },
];

export default {
  scenes: {
    kitRewards: async () => {
      const { a, b, c, d, strip } = await lay(rewards);
      a.show({ icon: 'icon/coin', name: '金币', amount: 30 }, 'taken');
      b.show({ icon: 'icon/baozi', name: '肉包子', amount: 2 }, 'ready');
      c.show({ icon: 'icon/carrot', name: '胡萝卜' }, 'video');
      d.show({ icon: 'icon/trophy', name: '奖杯' }, 'locked');
      // The states are given and not worked out from the 7 passed below, so they have to agree
      // with it: 3 and 6 are reached, 10 and 15 are not.
      strip.show(
        [
          { need: 3, icon: 'icon/coin', state: 'taken' },
          { need: 6, icon: 'icon/baozi', state: 'ready' },
          { need: 10, icon: 'icon/carrot', state: 'locked' },
          { need: 15, icon: 'icon/trophy', state: 'locked' },
        ],
        7,
      );
    },
    kitPaper: async () => {
      const { question, answers, cells } = await lay(paper);
      new TypedLine(question).say('1. 路口有一只鹅，绿灯亮了。先走的是谁？');
      answers.show(['鹅', '还是鹅', '我，如果鹅同意', '交警，但他也在等鹅']);
      answers.choose([3]);
      answers.mark([1], [3]);
      // Ten entries for twelve cells: one true, one false and eight undefined. Position 2, counted
      // from zero, is the first without a result.
      cells.show(2, [true, false, ...Array.from({ length: 8 }, () => undefined)]);
    },
    kitThings: async () => {
      const { vase, house, skill, him, her } = await lay(things);
      vase.show('icon/amphora', spots());
      vase.choose(0);
      house.share = 0.6;
      skill.coolDown(20);
      // Follows the cooldown of 20, so the button is seen partway through it. The button `ready`
      // is left untouched for comparison.
      skill.tryUpdate(7);
      him.showPlayer(lookOfRank('0_0_0_0_0'));
      // `clothId` stands after the spread, so it replaces the one from the look. Index 3 needs at
      // least four entries in `people`.
      her.showPlayer({ ...lookOfRank(''), clothId: people[3]!.look.cloth });
    },
    /** The lines of a streaming audience, and a flying gift. */
    kitBarrage: async () => {
      const { node, gifts } = await lay(area({ width: 1024, height: 576 }, [giftLayer('gifts', { x: 0, y: 0 })]));
      const lines: BarrageWords[] = [
        { name: '夏天的西瓜', title: TITLE_COLOR.orange, says: '后面！后面！' },
        { name: '谢谢你', title: TITLE_COLOR.red, says: '包子', faces: ['icon/baozi', 'icon/baozi'] },
        { name: '夜班小夏', title: TITLE_COLOR.bule, says: '今天吃什么？', kind: 'ask' },
        { name: '我', title: TITLE_COLOR.purple, says: '来两把', kind: 'mine' },
        { name: '修鞋老夏', title: TITLE_COLOR.grey, says: '这凳子我家也有一把，坐到第三代还没坏', faces: ['icon/chair'], room: 275 },
      ];
      // Each line stands 60 further right and 50 lower than the one before: the first at (-330,
      // 190), the fifth at (-90, -10).
      for (const [i, line] of lines.entries()) node.addChild(new BarrageLine(line)).setPosition(-330 + i * 60, 190 - i * 50);
      gifts.play('gift_bun');
    },
    kitCodePad: async () => {
      await prepareScene('town');
      game.mgrDirector.openNamed('TestCodePad', { numbers: [7, 123] });
    },
    kitArcade: async () => {
      await prepareScene('town');
      // Ends the run before a step has passed, so it ends with a score of 0 together with 2
      // tickets.
      (game.mgrDirector.openNamed('TestRun') as TestRun).blink(2);
    },
  },
} satisfies Samples;
