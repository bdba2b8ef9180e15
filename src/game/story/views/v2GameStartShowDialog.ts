import type { MoodName } from '#art/gen/face';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { lean, roomOf, speech } from '@/kit/speech';
import { say } from '@/kit/words';
import { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { pDistance } from '@/zvframework/tools/geometry';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './v2GameStartShowDialog.prefab';

type Who = 'aunt' | 'sister' | 'brother';
/** The lines of a scene: speaker, words, the speaker's motion, and the face of the listeners. */
type Lines = readonly (readonly [who: Who, says: string, motion: string, heard: MoodName])[];

/** First the sister overhears what her aunt says on the phone. */
const overheard: Lines = [
  ['aunt', '喂？对，十岁。会喂鸡。', 'phone', 'smile'],
  ['aunt', '一万五千三。……一万五千三。', 'phone', 'smile'],
  ['aunt', '我说两遍，是怕你反悔。', 'phone', 'wow'],
  ['sister', '（婶婶在卖鸡？）', 'think', 'wow'],
  ['aunt', '星期六来领。鞋不送。', 'phone', 'wow'],
  ['sister', '（……鸡不穿鞋。）', 'think', 'sad'],
  ['sister', '（是小满！）', 'angry', 'sad'],
];
/** Then the sister argues with her aunt, in these lines and in `quarrel`. */
const protest: Lines = [['sister', '婶婶！小满不是鸡！', 'angry', 'wow']];
const quarrel: Lines = [
  ['aunt', '吓我一跳。你听错了。', 'talk', 'angry'],
  ['sister', '您说了两遍，我听了两遍。', 'angry', 'wow'],
  ['aunt', '人家有楼房，有电视！', 'talk', 'angry'],
  ['sister', '他有姐姐。', 'angry', 'wow'],
  ['aunt', '姐姐能当饭吃？', 'talk', 'angry'],
  ['sister', '能。我上礼拜满十八了。', 'talk', 'wow'],
  ['aunt', '养你们六年，米不要钱？', 'talk', 'sad'],
  ['sister', '多少钱，我来还。', 'talk', 'wow'],
  ['aunt', '一万五千三百四十。', 'think', 'wow'],
  ['aunt', '四十，是刚才吓的。', 'talk', 'angry'],
];
/** Last, they agree on what the sister will pay back. */
const promise: Lines = [
  ['brother', '姐，我穿你的旧鞋。我也走。', 'talk', 'sad'],
  ['sister', '我们去永兴打工，一笔一笔还。', 'talk', 'wow'],
  ['brother', '我记下来了。第十八条。', 'happy', 'smile'],
  ['aunt', '……这孩子，算账像我。', 'talk', 'smile'],
  ['aunt', '旧手机拿着。到日子我打。', 'talk', 'sad'],
];

/** Animations that set the face themselves, so that the mood doesn't replace it. */
const HAS_FACE: ReadonlySet<string> = new Set(['talk', 'phone', 'angry', 'happy']);
const BETWEEN_LINES: Readonly<Record<Who, MoodName>> = { aunt: 'wow', sister: 'angry', brother: 'sad' };
const SCALE = 0.78;
const HEAD = 215;
/** Design units that a speech bubble needs beside its tail. */
const TAIL = 30;
/** `READ`: seconds until an arrow asks to go on. `LINES`: the most lines that stand one above the other. */
const [READ, LINES] = [1.2, 3];
const EARLIER = 190;
/** Design units a second, for the sister and for her brother. */
const [HER_PACE, HIS_PACE] = [200, 300];

/**
 * Tells how the sister came to owe her aunt so much, before she and her brother took the van. Each line stays until a tap, as in every other talk.
 */
export class v2GameStartShowDialog extends dialog<typeof prefab>() {
  private figures!: Record<Who, Spine>;
  private places!: Record<Who, Node>;
  private bOnPhone = true;
  /** The lines on the screen, the newest last, and the height of each. */
  private readonly said: { line: Node; y: number }[] = [];
  private timer: Timer | null = null;
  private goOn: (() => void) | null = null;

  constructor(context: DialogContext = {}) {
    super({ ...context, bImmediately: true });
  }
  override isShadowEnabled(): boolean {
    return false;
  }

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.places = { aunt: this.nodeNpc1, sister: this.nodeRole, brother: this.nodeBro };
    const stand = (who: Who, id: string) => {
      const figure = this.places[who].addChild(new Spine(id));
      figure.scale = SCALE;
      figure.play('idle');
      return figure;
    };
    this.figures = { aunt: stand('aunt', 'Aunt'), sister: stand('sister', 'role2'), brother: stand('brother', 'NPCBrother') };
    this.figures.aunt.play('phone');
    for (const { node } of [this.buttonConfuse, this.buttonSkip]) node.zIndex = 5000;
    registerTouchHandler(this.nodeResource, () => this.goOn?.());
    tween(this.nodeGoOn).by(0.4, { y: -5 }).by(0.4, { y: 5 }).repeat().start();
    const figures = Object.values(this.figures);
    let late = figures.length;
    for (const figure of figures) figure.waitLoadingFinished(() => --late === 0 && this.isValid && this.begin());
  }
  /** Called when all figures are loaded, so that nobody speaks unseen. */
  private begin(): void {
    this.speak(overheard, () => {
      this.buttonConfuse.node.active = true;
    });
  }
  /** Draws people who stand lower on the screen in front of the others. */
  override update(): void {
    if (this.places) for (const place of Object.values(this.places)) place.zIndex = 2000 - place.y;
  }

  onTouchButtonConfuse(): void {
    this.buttonConfuse.node.active = false;
    this.bOnPhone = false;
    this.figures.aunt.scaleX = -SCALE;
    this.speak(protest, () =>
      this.run('sister', { x: this.nodeNpc1.x + 130, y: this.nodeNpc1.y }, HER_PACE, () =>
        this.speak(quarrel, () =>
          this.run('brother', { x: this.nodeRole.x + 90, y: this.nodeRole.y - 20 }, HIS_PACE, () =>
            this.speak(promise, () => this.closeDialog(true)),
          ),
        ),
      ),
    );
  }
  onTouchButtonSkip(): void {
    this.closeDialog(true);
  }

  private waitForTouch(next: () => void): void {
    this.timer = Timer.callLater(READ, () => Object.assign(this.nodeGoOn, { active: true }), this);
    this.goOn = () => {
      this.timer?.stop();
      this.nodeGoOn.active = false;
      this.goOn = null;
      next();
    };
  }
  private speak(lines: Lines, done: () => void): void {
    for (const [who, figure] of Object.entries(this.figures)) figure.play(who === 'aunt' && this.bOnPhone ? 'phone' : 'idle');
    const [first, ...rest] = lines;
    if (!first) {
      this.keepFaces();
      done();
      return;
    }
    const [speaker, says, motion, heard] = first;
    this.figures[speaker].play(motion);
    for (const figure of Object.values(this.figures))
      if (HAS_FACE.has(figure.getCurAnimation())) figure.skeleton.restoreSlot('face');
      else figure.trySetAttachment('face', heard);
    const place = this.places[speaker];
    const line = place.addChild(speech(say(says, 'label', { size: 20 }))).setPosition(0, HEAD * (speaker === 'brother' ? 0.75 : 1));
    this.raiseEarlier(place.y + line.y + roomOf(line).height);
    // The brother stands behind the sister's shoulder, so his words are moved away from her face.
    if (speaker === 'brother') lean(line, roomOf(line).width / 2 - TAIL, 0);
    line.scale = 0;
    tween(line).to(0.3, { scale: 1 }, ease.backOut).start();
    this.said.push({ line, y: place.y + line.y });
    if (this.said.length > LINES) this.said.shift()!.line.destroy();
    this.waitForTouch(() => this.speak(rest, done));
  }
  /** Moves earlier lines up, above the newest one, which reaches up to `top`, and above each other. */
  private raiseEarlier(top: number): void {
    let free = top;
    for (const one of this.said.toReversed()) {
      one.y = Math.max(one.y, free);
      free = one.y + roomOf(one.line).height;
      tween(one.line)
        .to(0.3, { y: one.y - one.line.parent!.y })
        .to(0, { opacity: EARLIER })
        .start();
    }
  }
  /** Keeps everybody serious between two lines and while somebody runs. */
  private keepFaces(): void {
    for (const [who, figure] of Object.entries(this.figures))
      if (!HAS_FACE.has(figure.getCurAnimation())) figure.trySetAttachment('face', BETWEEN_LINES[who as Who]);
  }
  private run(who: Who, to: { x: number; y: number }, pace: number, done: () => void): void {
    const place = this.places[who];
    for (const { line } of this.said.splice(0)) line.destroy();
    this.figures[who].play('run');
    this.keepFaces();
    tween(place)
      .to(pDistance(to, place) / pace, to)
      .call(() => {
        this.figures[who].play('idle');
        this.keepFaces();
        done();
      })
      .start();
  }
}
