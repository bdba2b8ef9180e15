import { cfg } from '@/cfg';
import { ASSET, type AssetKind } from '@/engine/assets';
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { lookLike } from '@/kit/words';
import { GameController } from '@/world/control/GameController';
import { showBody } from '@/world/home/bodyPanel';
import { tellTime } from '@/world/home/clockPlate';
import { comforts, type Meal } from '@/world/home/comforts';
import { type Motions, playlet, type Script } from '@/world/playlet/Playlet';
import { isSistersLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { Timer } from '@/zvframework/Timer';
import { randomOne, Turns } from '@/zvframework/tools/random';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { isBarefoot, ownPictures } from '../ownRoom';
import type prefab from './vOwnRoomDialog.prefab';

const roomByDay = () => game.mgrRentHouse.getRoomByDay();
const FLOOR = { left: -440, right: 440, top: -130, bottom: -240 };
const alone = [
  '门一关，街就小了。',
  '水龙头在唱。今天唱得还行。',
  '墙有点空。空也是我的空。',
  '鞋一脱，脚先叹了口气。',
  '我回来了。……不用都站起来。',
  '窗户替我看了一天的街。',
  '钥匙放左边。明天好找。',
  '屋里的灰也坐下了。那我也坐。',
  '今天也回来了。墙，你好。',
  '影子先进的门，占了最好的位置。',
  '灯一亮，屋子认出我了。',
  '拖鞋还在老地方，没出去玩。',
];
const remarks = new Turns<string>();
/** Talks of the sister and 小满, her little brother, when they come home together. He begins, then they speak in turn. */
const together = [
  ['姐，我数过了，从门到床七步。', '……明天买张地图。'],
  ['姐，隔壁咳嗽了两声，我也咳了两声。', '那就算认识了。'],
  ['姐，关着门，钱会不会少花一点？', '会。就是门也想出去。'],
  ['姐，上楼的时候，我光听你的脚步声了。', '它说什么？', '说今天挺沉的。'],
  ['我把灯擦了。它说它一直这么亮。', '那是你来了以后。'],
  ['姐，回来了就别数钱，先数我。', '一个。', '齐了。'],
  ['姐，我先进的门。我问了里头有人没有。', '谁应了？', '没人。那就是我们家。'],
  ['昨晚屋里来了只飞虫，我请它走窗户。', '它听吗？', '绕了三圈，想通了。'],
  ['姐，楼下阿姨问我们家几个人。', '你怎么说？', '我说两个，加起来挺多的。'],
  ['姐，你闻，隔壁在炒辣椒。', '阿嚏！', '它也跟你说你好。'],
  ['姐，墙角捡着一颗扣子。', '谁的？', '它没说。先住下吧。'],
  ['姐，今天的影子比我先到家。', '它有钥匙？', '它走门缝。'],
] as const;
const fromSchool = ['姐！我放学了，路上一步没停。', '姐，你先到的？那今天算你赢。', '书包比我重，它先进门。'];
const greetings = new Turns<(typeof together)[number]>();

/** Where the sister and 小满 sit on the carpet. */
const ON_CARPET = { sister: { x: 100, y: -130 }, brother: { x: -20, y: -140 } } as const;
/** Scale of the table, which is drawn for the smaller figures of a house. */
const NEARER = 1.5;
/** Distance of both people from the middle of the table. */
const BESIDE = 96;

interface RoomContext {
  /** Whether the player has come to eat. */
  bSupper?: boolean;
}

/** The rented room: the player can walk about, have supper, rest, and leave again. */
export class vOwnRoomDialog extends playlet<typeof prefab, RoomContext>() {
  private bAtTable = false;
  private bLate = false;
  /** Whether 小满's greeting is shown in place of his name. */
  private bGreets = false;
  private room: Node | undefined;
  private readonly figuresAtHome: Spine[] = [];
  private bBarefoot = false;
  /** Whether the sister and 小满 sit on the carpet. They do until she gets up. */
  private bOnCarpet = false;

  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    return [{ path: `scene/${roomByDay()}`, assetType: ASSET.spriteFrame }, ...ownPictures()];
  }
  protected override buildUi(): void {
    const { nodeRole, nodeBrother } = this;
    this.figuresAtHome.push(this.castPlayer(nodeRole));
    showBody(this);
    nodeBrother.active = this.isBrotherHome();
    if (isSistersLife()) this.figuresAtHome.push(this.cast(nodeBrother, game.mgrBrother.look));
    if (isBarefoot()) this.takeOffShoes();
    else this.drawRoom();
    this.look(nodeBrother, 'right');
    registerTouchHandler(this.nodeCall, () => this.talkToBrother());
    for (const [pastime, node] of this.pastimes) registerTouchHandler(node, () => !this.bAtTable && comforts.pass(pastime));
    Timer.callLoop(0.5, () => this.showPastimes(), this);
    this.letWalk(nodeRole, FLOOR);
    this.setFree(true);
    this.act(this.comeHome());
  }
  private drawRoom(): void {
    this.room?.destroy();
    const { node } = this.spriteGround;
    this.room = node.addChild(game.mgrRentHouse.drawRoom(node.width, (says, evening) => this.lookAt(says, evening)));
  }
  /**
   * Called when a thing in the room is tapped. In the evening the sister and 小满 sit down with it; at other hours she says a word about it. Both end
   * the greeting.
   */
  private lookAt(says: string, evening = 0): void {
    if (this.bAtTable) return;
    this.bGreets = false;
    const together = this.nodeBrother.active ? cfg.get_fix_NPC_option_db(evening) : undefined;
    if (together && game.GameProxy.isOffered(together)) {
      game.GameProxy.tryUseOption(together, 'NPCBrother');
      return;
    }
    this.act(this.remark(says));
  }
  private *remark(says: string): Script {
    yield this.say(this.nodeRole, says);
  }
  private takeOffShoes(): void {
    this.bBarefoot = true;
    for (const figure of this.figuresAtHome) for (const shin of ['shinF', 'shinB']) figure.trySetAttachment(shin, 'bare');
    this.drawRoom();
  }
  private sitOnCarpet(): void {
    const { nodeRole, nodeBrother } = this;
    this.takeOffShoes();
    this.bOnCarpet = true;
    nodeRole.position = ON_CARPET.sister;
    nodeBrother.position = ON_CARPET.brother;
    this.look(nodeRole, 'left');
    this.look(nodeBrother, 'right');
    this.sortIn(nodeRole, nodeBrother);
  }
  private getUp(): void {
    this.bOnCarpet = false;
    this.play(this.nodeBrother, 'ty_idle');
  }
  protected override motions(): Motions {
    return ['ty_walk', this.bOnCarpet ? 'ground_sit' : 'ty_idle'];
  }
  private get pastimes() {
    return [
      ['window', this.nodeWindow],
      ['wall', this.nodeWall],
      ['letter', this.nodeLetter],
      ['stool', this.nodeStool],
    ] as const;
  }
  /** Shows the pastimes while the player is alone. */
  private showPastimes(): void {
    const bAlone = !this.nodeBrother.active && !this.bAtTable;
    for (const [pastime, node] of this.pastimes) node.active = bAlone && comforts.mayPass(pastime);
  }
  private isBrotherHome(): boolean {
    return game.mgrBrother.isWithHer();
  }
  private *comeHome(): Script {
    const { nodeRole, nodeBrother } = this;
    this.bGreets = true;
    yield this.wait(0.6);
    if (this.context.bSupper && comforts.isSupperTime()) this.onTouchButtonSupper();
    else if (!nodeBrother.active) yield this.say(nodeRole, remarks.draw(alone)!);
    // The greeting ends if supper begins.
    else for (const [i, says] of greetings.draw(together)!.entries()) if (!this.bAtTable) yield this.say(i % 2 ? nodeRole : nodeBrother, says);
    this.bGreets = false;
  }
  private *comeFromSchool(): Script {
    this.bGreets = true;
    this.nodeBrother.opacity = 0;
    yield this.fade(this.nodeBrother, 255, 0.4);
    if (!this.bAtTable) yield this.say(this.nodeBrother, randomOne(fromSchool)!);
    this.bGreets = false;
  }
  private talkToBrother(): void {
    const { uuid } = this.nodeBrother;
    if (!this.bAtTable && !this.bClosing) GameController.ins?.startInteractive({ interactiveName: 'NPCBrother', uuid });
  }
  /** Highlights the button for the bed in the evening, and the way out before. */
  private leadToBed(bLate: boolean): void {
    if (this.bLate === bLate) return;
    this.bLate = bLate;
    lookLike(this.buttonBed, bLate ? 'main' : 'plain');
    lookLike(this.buttonOut, bLate ? 'plain' : 'main');
  }
  onTouchButtonOut(): void {
    this.closeDialog();
  }
  onTouchButtonBed(): void {
    if (!this.bAtTable) comforts.lieDown();
  }

  // ——— supper

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    // The clock stops at the table.
    this.bTimeLapse = !this.bAtTable;
    this.labelDate.string = tellTime();
    if (!this.bBarefoot && isBarefoot()) this.sitOnCarpet();
    if (!this.nodeBrother.active && !this.bAtTable && this.isBrotherHome()) this.act(this.comeFromSchool());
    this.nodeCall.active = this.nodeBrother.active && !this.bAtTable;
    this.nodeName.active = !this.bGreets;
    this.buttonSupper.node.active = !this.bAtTable && comforts.isSupperTime();
    this.buttonBed.node.active = !this.bAtTable;
    this.buttonOut.node.active = !this.bAtTable;
    this.leadToBed(game.mgrGameTimer.getHour() >= game.mgrDay.BEDTIME);
  }
  onTouchButtonSupper(): void {
    if (this.bAtTable) return;
    const guests = this.nodeBrother.active ? ['NPCBrother'] : [];
    comforts.laySupper(guests, (meal) => this.isValid && !this.bClosing && this.act(this.eat(meal)));
  }
  private *eat({ icon, talk }: Meal): Script {
    const { nodeRole, nodeBrother, nodeTable } = this;
    this.bAtTable = true;
    this.bOnCarpet = false;
    this.setFree(false);
    this.onMsgDreamRoleMoveEnd();
    const dish = nodeTable.addChild(picture(icon, { width: 30, height: 30 }), 1).setPosition(0, 0);
    nodeTable.active = true;
    nodeTable.scale = NEARER;
    nodeRole.setPosition(nodeTable.x + BESIDE, nodeTable.y + 30);
    nodeBrother.setPosition(nodeTable.x - BESIDE, nodeTable.y + 30);
    this.look(nodeRole, 'left');
    this.look(nodeBrother, 'right');
    this.sortIn(nodeRole, nodeBrother, nodeTable);
    for (const one of [nodeRole, nodeBrother]) if (one.active) this.play(one, 'sit_eat');
    yield this.wait(0.8);
    yield this.talk(...talk.map(([who, says]) => [who === 'role' ? nodeRole : nodeBrother, says] as const));
    yield this.wait(0.8);
    dish.destroy();
    nodeTable.active = false;
    if (nodeBrother.active) this.play(nodeBrother, 'ty_idle');
    this.bAtTable = false;
    this.setFree(true);
    comforts.clearTable();
  }
  /** The figures don't walk while they sit at the table. */
  protected override updateAnimation(dt: number): void {
    if (this.bAtTable) return;
    if (this.bOnCarpet && (this.moveDir.x !== 0 || this.moveDir.y !== 0)) this.getUp();
    if (this.bOnCarpet) this.play(this.nodeBrother, 'ground_sit');
    super.updateAnimation(dt);
  }
}
