import { cfg } from '@/cfg';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { words } from '@/kit/build';
import { color } from '@/kit/style';
import { type Beat, playlet, type Script } from '@/world/playlet/Playlet';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';
import { layMud } from '../flood/traces';
import type prefab from './vCataclysm3AnimDialog.prefab';

const LINE = 2;
const HER_SPEED = 100;
const BESIDE = { x: 50, y: -20 } as const;
/** Design units that the player stands aside, so that neither the director nor her words hide them. */
const ASIDE = 100;
const PAPERS = [0xffc53a, 0xe8492f, 0x48a338, 0x47bfe6, 0xff8fa8] as const;

/**
 * Doors on the stage that show names of houses. `at`: their positions, first the doors that nobody stands in front of. `y`, `width`: place and width
 * of a name.
 */
const DOORS = { at: [-34, 42, -110, 118, -186, 194, 270, -264], y: -109, width: 68 } as const;
/** The houses in the picture behind the stage. */
const HOUSES = [
  { of: 'BuildingStore', x: -312, y: -32, width: 176 },
  { of: 'BuildingHairSalon', x: -148, y: -32, width: 150 },
  { of: 'BuildingExpress', x: 268, y: -32, width: 156 },
] as const;

/** The neighbours thank the player on a stage made of doors. The scene runs by itself. */
export class vCataclysm3AnimDialog extends playlet<typeof prefab>() {
  private get six(): readonly Node[] {
    return [this.nodeLuRen1, this.nodeLuRen2, this.nodeLuRen3, this.nodeLuRen5, this.nodeLuRen6, this.nodeLuRen7];
  }
  private get host(): Node {
    return this.nodeLuRen4;
  }
  private get cheerleader(): Node {
    return this.nodeLuRen8;
  }
  private get all(): readonly Node[] {
    return [...this.six, this.host, this.cheerleader];
  }

  protected override buildUi(): void {
    layMud(this.nodeMud, HOUSES);
    const people = ['NPCBrickWorker1', 'NPCHotel', 'NPCFishMan', 'NPCBaozi', 'Masseur', 'NPCNoodles'];
    for (const [i, node] of this.six.entries()) {
      this.cast(node, people[i]!, 0.9);
      if (node.x < 0) this.look(node, 'right');
    }
    this.cast(this.host, 'NPCGongtou', 0.86);
    this.cast(this.cheerleader, 'xiaolan', 0.86);
    this.cast(this.nodeLeader, 'Rebuilder', 0.92);
    this.castPlayer(this.nodeRole, 0.95).x = -ASIDE;
    this.nodeMedal.zIndex = 9000;
    this.look(this.nodeLeader, 'right');
    this.nameDoors();
    this.letPaperFall();
    this.act(this.thank());
  }
  /** Writes names of rebuilt houses on the doors, because each of these houses has lent its door for the stage. */
  private nameDoors(): void {
    const lent = Object.values(cfg.get_rebuilding_buildings_db_map()).filter(({ id }) => game.mgrCataclysm2.isFinishedRebuilding(id));
    for (const [i, { name }] of lent.slice(-DOORS.at.length).entries()) {
      const outline = { color: color.ink, width: 4 };
      const sign = words(name, 'note', { size: 13, width: DOORS.width, overflow: 'shrink', textAlign: 'center', color: color.white, outline });
      this.nodeDoors.addChild(sign.node).setPosition(DOORS.at[i]!, DOORS.y);
    }
  }
  private letPaperFall(): void {
    for (const [i, paper] of this.nodePapers.children.entries()) {
      paper.color = PAPERS[i % PAPERS.length]!;
      const { x } = paper;
      const falls = () => paper.setPosition(x, 300);
      tween(paper)
        .delay(0.3 * i)
        .to(4 + (i % 4), { x: x + 50 - 25 * (i % 5), y: -300, angle: 720 })
        .call(falls)
        .repeat()
        .start();
    }
  }

  private says(node: Node, text: string): Beat {
    return (done) => this.showDialogue(node, text, LINE, node === this.nodeRole ? -ASIDE : 0, 112, done);
  }
  private everybody(motion: string, who = this.all): void {
    for (const node of who) this.play(node, motion);
  }
  /** Lets all cheer except the host. The script goes on when the cheerleader has finished. */
  private cheer(): Beat {
    for (const node of this.six) this.showDialogue(node, '好耶！！', LINE, 0, 112);
    this.play(this.cheerleader, 'guzhang');
    return this.says(this.cheerleader, '(^o^)/~');
  }
  private *thank(): Script {
    const { host, nodeRole: he, nodeLeader: she } = this;
    yield this.says(host, '第一阶段的重建工作终于结束了！！感谢大家的付出！！');
    this.everybody('guzhang', this.six);
    yield this.cheer();
    this.everybody('idle');
    yield this.says(host, '咳咳，总结我们的第一阶段，我们重建了大部分的基础设施');
    yield this.says(host, '还修建了水工程，清洁了街道，大家都辛苦了！');
    yield this.cheer();
    this.everybody('idle');
    yield this.says(host, '我们下一阶段的主题是【耕地开垦，坐船赶海】！！');
    yield this.says(host, '最后在这里，我们有请女领导为付出最多的人颁发奖章！');
    const to = { x: he.x + BESIDE.x, y: he.y + BESIDE.y };
    this.look(she, to.x > she.x ? 'right' : 'left');
    yield this.go(she, to, pDistance(to, she) / HER_SPEED, ['walk2', 'idle2']);
    this.look(she, 'left');
    yield this.says(he, '居然是我吗？');
    yield this.says(this.cheerleader, '(^o^)/~');
    yield this.says(she, '经过投票，大家一致同意将这枚奖章颁发给你。');
    this.pinOn();
    yield this.says(she, '感谢您的付出！跟大家说点什么吧！');
    yield this.says(he, '首先....感谢大家...我很荣幸...');
    yield this.says(he, '之后..会更加努力！！早日实现永兴复兴！！');
    this.everybody('guzhang');
    yield this.cheer();
    this.everybody('idle');
    yield this.says(he, '之后会开放全新的复兴阶段，更有有新工作！！');
    yield this.says(he, '大家一起加油！！早日完成复兴！！');
    this.everybody('guzhang');
    this.nodeBlack.opacity = 0;
    yield this.fade(this.nodeBlack, 255, LINE);
    game.mgrTask.commitData('MSG_FINISH_CATA_AWARDS', 1);
    this.closeDialog(true);
  }
  private pinOn(): void {
    const { nodeMedal, nodeRole } = this;
    nodeMedal.setPosition(nodeRole.x - ASIDE, nodeRole.y - 24);
    Object.assign(nodeMedal, { active: true, scale: 0 });
    tween(nodeMedal).to(0.3, { scaleX: 0.62, scaleY: 0.62 }, ease.backOut).start();
  }
}
