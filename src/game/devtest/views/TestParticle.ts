/*
 * Fills a grid with all particle effects as small previews and shows a chosen one large on the
 * stage. The list calls `preview` when it fills a cell, and a choice goes through
 * `onSelectParticleId`. The menu works on the stage and on the last choice: it can reset or clear
 * the stage, play the effect at a random place, or log its data.
 */
import { cfg } from '@/cfg';
import { ASSET } from '@/engine/assets';
import type { Node } from '@/engine/node';
import { DebugMenu } from '@/zvframework/debug/DebugMenu';
import { game } from '@/zvframework/game';
import { ReuseLayouterVGrid } from '@/zvframework/list/layouters';
import type { ParticleRow } from '@/zvframework/mgrDirector';
import type { Particle } from '@/zvframework/Particle';
import { randomFloat } from '@/zvframework/tools/random';
import { scene } from '@/zvframework/view/view';
import { zv } from '@/zvframework/zv';
import { ChoiceList } from '../ChoiceList';
import { Stage } from '../Stage';
import type prefab from './TestParticle.prefab';

const textOf = ({ id, name }: ParticleRow): string => zv.format('%s-%s', id, name ?? '');

const COLUMNS = 6;
const CELL = 292;
const GAP = 4;
/**
 * Six cells of 292, each with a gap of 4, and one more gap at the edge: 6 * 296 + 4 = 1780.
 */
const WIDE = COLUMNS * (CELL + GAP) + GAP;

/** Shows all particle effects in small, and the chosen one large. */
export class TestParticle extends scene<typeof prefab>() {
  private stage!: Stage<Particle>;
  private list!: ChoiceList<ParticleRow>;
  /** The particle effect in each small picture. */
  private readonly previews = new Map<Node, Particle | null>();

  override onResourceLoaded(): void {
    const { width, height } = game.mgrDirector.size;
    // Scales the list so that six pictures fit in a row on any screen.
    this.nodeContent.scale = width / WIDE;
    // Dividing by the scale makes the list fill the screen again once it is scaled: at 1024 by 576
    // it is about 1001 high and is drawn 576 high.
    this.nodeContent.setContentSize(WIDE, height / this.nodeContent.scale);
    this.list = new ChoiceList(this.nodeContent, Object.values(cfg.get_particle_db_map()), {
      textOf,
      choose: (row) => this.onSelectParticleId(row),
      layouter: new ReuseLayouterVGrid().setCols(COLUMNS).setCellSize(CELL, CELL).setGap(GAP).setPending(GAP),
      fill: (cell, { id }) => this.preview(cell, id),
    });
    this.stage = new Stage(this.nodeStage);
    const { root } = this.stage;
    const menu = new DebugMenu(
      [
        ['resetZoom', () => Object.assign(root.setPosition(0, 0), { scale: 1 })],
        ['dispose', () => this.stage.clear()],
        ['playOnce', () => this.playOnce(randomFloat(0, width), randomFloat(0, height))],
        ['show/hide b', () => Object.assign(this.nodeFrontBalck, { active: !this.nodeFrontBalck.active })],
        ['读取数据', () => this.readData()],
      ],
      250,
      50,
      1,
    );
    menu.setPosition(width / 2 - 260, height / 2 - 60);
    this.addChild(menu);
  }

  private preview(cell: Node, id: string): void {
    const old = this.previews.get(cell);
    // A cell can be filled again; an effect that already belongs to the row stays as it is.
    if (old?.particleData.id === id) return;
    // Only an effect that still exists goes back to the pool. It leaves its cell first, as the
    // pool may hand it out for another place.
    if (old?.isValid) {
      old.removeFromParent();
      game.mgrPool.put(old);
    }
    const particle = game.mgrPool.get('particle', id);
    // Null is noted too. The cell then stays empty, and the next fill asks the pool again.
    this.previews.set(cell, particle);
    if (particle) cell.addChild(particle);
  }

  onSelectParticleId(row: ParticleRow): void {
    this.labelTitle.string = textOf(row);
    this.stage.show(game.mgrPool.get('particle', row.id));
    // A particle effect that plays once removes itself.
    if (row.bPlayOnce) this.stage.shown = null;
  }
  private playOnce(x: number, y: number): void {
    if (this.list.chosen) game.mgrTip.playParticleOnce(this.list.chosen.id, x, y);
  }
  private readData(): void {
    if (!this.list.chosen) return;
    const { filename } = this.list.chosen;
    game.mgrDirector.loadRes(filename, ASSET.particle, (_error, asset) => console.log('particle:', filename, asset?.data));
  }
}
