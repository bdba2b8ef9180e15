import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import type { Touch } from '@/engine/touch';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { spoken } from '@/kit/speech';
import { TypedLine } from '@/kit/TypedLine';
import { addPlayer } from '@/world/role/addPlayer';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type { AnniversaryDinnerRow } from '../rows';
import type prefab from './vAnniversaryDinnerDialog.prefab';

const hostSays = ['今天，我们相聚于此', '不仅是为了获得来自永兴的祝福', '也为了向一位打工人致敬', '有请我们今天的主角！'];
const roleSays = ['面包会有的，牛奶也会有的', '永兴的建设还会继续，未来会有更多新朋友，新地点', '不过当下，让我们一起享受此刻', '砸金蛋咯！'];
const QUESTION = '我们都知道，要是没有你，也没有永兴的今天。老朋友';
const replies = [
  ['期待未来', '我们一起，开启新章'],
  ['举杯共饮', '为你干杯！'],
  ['永兴节快乐', '永兴节快乐！'],
] as const;
const SPEED = 100;
const SIZE = 0.56;
const HEAD = 152;
/** Seconds that a line stays: `LINE` for speeches, `SHORT` for guests and answers. */
const [LINE, SHORT] = [1.8, 1.5];
const SIGN = 0.1;

interface Guest {
  row: AnniversaryDinnerRow;
  node: Node;
  spine: Spine;
}

/** The dinner at one long table with the whole town. It can't be skipped, because the player is the guest of honour. */
export class vAnniversaryDinnerDialog extends dialog<typeof prefab>() {
  private guests: Guest[] = [];
  private role!: Spine;
  bOpenedEgg = false;
  bSelect = false;
  arriveNum = 0;
  sayedWordNum = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.role = addPlayer(this.nodeRole, SIZE);
    this.role.play('ty_idle02');
    this.guests = Object.values(cfg.get_anniversary_dinner_db_map()).map((row) => this.seat(row));
    for (const [i, [title]] of replies.entries()) this[`label${(i + 1) as 1 | 2 | 3}`].string = title;
    Timer.callLater(0.3, () => this.sayAll(this.host?.node ?? this.nodeRole, hostSays, () => this.enterRole()), this);
  }
  private get host(): Guest | undefined {
    return this.guests.at(-1);
  }
  private seat(row: AnniversaryDinnerRow): Guest {
    const layer = row.parentId === 1 ? this.nodeNpcs : this.nodeNpcs2;
    const node = layer.addChild(new Node(String(row.id)), -row.endY).setPosition(row.startX, row.startY);
    const spine = node.addChild(game.mgrPool.get('spine', row.spineId)!);
    spine.scale = SIZE;
    // Figures are drawn facing left.
    if (row.endX > row.startX) spine.scaleX = -SIZE;
    spine.play(row.idleAnim);
    return { row, node, spine };
  }
  override onDestroy(): void {
    for (const { spine } of this.guests) game.mgrPool.put(spine);
    super.onDestroy?.();
  }

  // ——— speech bubbles

  private say(speaker: Node, words: string, stays: number, done: () => void): void {
    const bubble = this.nodeBubbles.addChild(spoken(words));
    const { x, y } = this.nodeBubbles.toLocal(speaker.toWorld({ x: 0, y: HEAD }));
    bubble.setPosition(x, y);
    bubble.scale = 0;
    tween(bubble)
      .to(0.2, { scale: 1 }, ease.backOut)
      .delay(stays)
      .to(0.2, { scale: 0 }, ease.backIn)
      .call(() => {
        bubble.destroy();
        done();
      })
      .start();
  }
  private sayAll(speaker: Node, lines: readonly string[], done: () => void): void {
    const [first, ...others] = lines;
    if (first === undefined) done();
    else this.say(speaker, first, LINE, () => this.sayAll(speaker, others, done));
  }
  private walkRole(x: number, done: () => void): void {
    this.role.play('ty_walk02');
    tween(this.nodeRole)
      .to(Math.abs(x - this.nodeRole.x) / SPEED, { x })
      .call(() => {
        this.role.play('ty_idle02');
        done();
      })
      .start();
  }

  // ——— the egg

  private enterRole(): void {
    this.walkRole(50, () =>
      this.sayAll(this.nodeRole, roleSays, () => {
        this.nodeClick.active = this.nodeTipClick.active = true;
        tween(this.nodeTipClick).to(0.5, { opacity: 100 }).to(0.5, { opacity: 255 }).repeat().start();
      }),
    );
  }
  onTouchButtonEgg(): void {
    if (this.bOpenedEgg) return;
    this.bOpenedEgg = true;
    this.nodeClick.active = this.nodeTipClick.active = false;
    this.role.play('cuizi_atk', false);
    this.role.skeleton.setCompleteListener(() => this.role.play('ty_idle02'));
    Timer.callLater(
      0.4,
      () => {
        show(this.spriteEgg, 'game/anniversary/eggOpen');
        CustomTween.callOut(this.nodeGoldEgg);
      },
      this,
    );
    const goOn = (): void => {
      if (this.isValid) this.letGuestsIn();
    };
    Timer.callLater(1, () => game.mgrTip.addGotItemTip(ItemConst.ITEM_ID_ANNIVERSARY_NPC_BOOK, 1, null, { fOnDialogClose: goOn }), this);
  }

  // ——— the guests

  private letGuestsIn(): void {
    if (this.guests.length === 0) {
      this.closeDialog();
      return;
    }
    this.role.skeleton.setCompleteListener(null);
    this.walkRole(-20, () => {
      this.role.scaleX = -this.role.scaleX;
      for (const guest of this.guests) this.walkIn(guest);
    });
  }
  private walkIn({ row, node, spine }: Guest): void {
    spine.play(row.walkAnim);
    tween(node)
      .to(Math.hypot(row.endX - node.x, row.endY - node.y) / SPEED, { x: row.endX, y: row.endY })
      .call(() => {
        spine.play(row.idleAnim);
        if (++this.arriveNum === this.guests.length) this.letGuestsSpeak();
      })
      .start();
  }
  private letGuestsSpeak(): void {
    for (const { row, node } of this.guests) {
      const speak = (): void =>
        this.say(node, row.word, SHORT, () => {
          if (++this.sayedWordNum === this.guests.length) this.ask();
        });
      Timer.callLater(2 * row.wordIdx, speak, this);
    }
  }

  // ——— the question, and the photograph

  private ask(): void {
    this.nodeSelect.active = true;
    this.nodeBtns.active = false;
    new TypedLine(this.labelSelect, SIGN).say(QUESTION, () => {
      this.nodeBtns.active = true;
    });
  }
  private reply(n: 1 | 2 | 3, touch: Touch): void {
    if (!touch.isClick() || this.bSelect) return;
    this.bSelect = true;
    game.mgrAnniversary2023.doOpneDinner();
    this.nodeSelect.active = false;
    this.say(this.nodeRole, replies[n - 1]![1], SHORT, () => this.takePicture());
  }
  onTouchButton1(touch: Touch): void {
    this.reply(1, touch);
  }
  onTouchButton2(touch: Touch): void {
    this.reply(2, touch);
  }
  onTouchButton3(touch: Touch): void {
    this.reply(3, touch);
  }
  /** Moves the frame around as if a photographer looked for the right place, then takes the picture. */
  private takePicture(): void {
    const frame = this.nodePicFrame;
    Object.assign(frame, { active: true, opacity: 0, scale: 1 });
    frame.setPosition(0, 40);
    tween(frame)
      .to(0.3, { opacity: 255 })
      .to(0.3, { x: 50 })
      .delay(0.15)
      .to(0.375, { x: -12.5 })
      .delay(0.15)
      .to(0.075, { x: 0 })
      .delay(0.15)
      .to(0.3, { y: 0 })
      .delay(0.15)
      .to(0.15, { scale: 0.9 }, ease.backIn)
      .call(() => this.shoot())
      .to(0.15, { scale: 1 }, ease.backOut)
      .set({ active: false } as object)
      .start();
  }
  private shoot(): void {
    const { nodeBlinkLight: flash, nodePicture: photo, nodeBag: bag } = this;
    flash.active = photo.active = bag.active = true;
    flash.opacity = 255;
    stopTweens(flash);
    tween(flash).to(0.3, { opacity: 0 }).start();
    photo.opacity = 0;
    photo.scale = 1;
    photo.setPosition(0, 0);
    tween(photo)
      .to(0.3, { opacity: 255, scale: 1.12 }, ease.backOut)
      .parallel(tween(photo).jump(0.8, { x: bag.x, y: bag.y }, 100), tween(photo).to(0.8, { scale: 0.1, angle: -360 }))
      .set({ active: false })
      .start();
    Timer.callLater(
      1.4,
      () => {
        bag.active = false;
        this.closeDialog();
      },
      this,
    );
  }
}
