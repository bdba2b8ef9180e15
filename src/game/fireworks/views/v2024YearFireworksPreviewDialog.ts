/*
 * Shows one of two backgrounds and, for the second, plays an endless show over it. Once the clips
 * are loaded, the logo's firework rises and bursts, the logo appears, and then rounds of three
 * fireworks follow one another. The times come from the fireworks' table, so trails and bursts
 * keep the lengths they have there.
 */
import { cfg } from '@/cfg';
import { ANIM_NODE_DB_ID } from '@/cfgIds';
import { ASSET } from '@/engine/assets';
import { ease } from '@/engine/easing';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './v2024YearFireworksPreviewDialog.prefab';

const LOGO = 10_000_267;
const SHOW = [10_000_260, 10_000_261, 10_000_272] as const;
const LION_HAT = 10_000_250;
/** Seconds. `FIRST`: before the first trail. `BETWEEN`: between two fireworks. `LOGO_WAITS`: from the logo's burst until the logo appears. */
const [FIRST, BETWEEN, LOGO_WAITS] = [0.3, 0.3, 0.5];
const ABOVE_ALL = 10_000;
/** Scale of a burst, because the preview is smaller than the title screen. */
const BURST_SCALE = 0.62;

/** Previews one of the two title screens of winter. `idx`: 0 the plain one, 1 the one with fireworks. */
export class v2024YearFireworksPreviewDialog extends dialog<typeof prefab, { idx?: number }>() {
  override onResourceLoaded(): void {
    const { idx } = this.context;
    // Without an `idx`, neither background is shown.
    this.nodeBg1.active = idx === 0;
    this.nodeBg2.active = idx === 1;
    if (idx === 1) this.beginShow();
  }

  private beginShow(): void {
    const player = addPlayer(this.nodeSpine, 0.5);
    // The skeleton can be dressed only after it has loaded, and the dialog may be gone by then.
    player.waitLoadingFinished(() => player.isValid && game.mgrHaircut.changeRoleHeadwear(player.skeleton, LION_HAT));
    const ids = [LOGO, ...SHOW];
    const wanted = ids.map((id) => ({ path: cfg.get_year2024_fireworks_db(id)!.animName, assetType: ASSET.clip }));
    // Loads the clips before the show begins; if the dialog was closed meanwhile, nothing starts.
    game.mgrDirector.preloadRess(wanted, () => this.isValid && this.showLogo());
    // Trails and bursts are added to the same parent later, and would otherwise cover the logo.
    this.nodeBg2Logo.zIndex = ABOVE_ALL;
    this.nodeBg2Logo.scale = 0;
  }
  private showLogo(): void {
    const { emitTime, animName, effDurTime } = cfg.get_year2024_fireworks_db(LOGO)!;
    const [start, end] = emitTime[0]!;
    // One chain for the opening: the trail gets its full time to arrive, then the burst plays to
    // its end, then the rounds begin.
    tween(this.nodeBg2)
      .delay(FIRST)
      .call(() => this.rise(this.nodeBg2Logo, end - start))
      .delay(end - start)
      .call(() => {
        this.burst(animName, this.nodeBg2Logo, effDurTime);
        // A tween of its own, so that the logo's wait doesn't delay the chain.
        tween(this.nodeBg2Logo).delay(LOGO_WAITS).to(0.3, { scale: 1 }, ease.backOut).start();
      })
      .delay(effDurTime)
      .call(() => this.playRound())
      .start();
  }
  /** Launches three fireworks, then begins again. */
  private playRound(): void {
    const booms = [this.nodePBoom1, this.nodePBoom2, this.nodePBoom3];
    // All timers hang on `nodeBg2`, the node that holds the show.
    const later = (seconds: number, call: () => void) => tween(this.nodeBg2).delay(seconds).call(call).start();
    let longest = 0;
    for (const [n, id] of SHOW.entries()) {
      const { emitTime, effTime, effDurTime, animName } = cfg.get_year2024_fireworks_db(id)!;
      // Shifts a firework's whole timetable so that its first trail starts at 0, 0.3 or 0.6
      // seconds. If its table says 0.2, the second firework gets a wait of 0.1 and its trail
      // starts at 0.3.
      const wait = BETWEEN * n - emitTime[0]![0];
      for (const [start, end] of emitTime) later(start + wait, () => this.rise(booms[n]!, end - start));
      later(effTime + wait, () => this.burst(animName, booms[n]!, effDurTime));
      // The round lasts until the last burst is over, which need not be that of the last firework.
      longest = Math.max(longest, effTime + effDurTime + wait);
    }
    later(longest, () => this.playRound());
  }

  private rise({ x, y }: Node, seconds: number): void {
    const trail = game.mgrPool.get('animNode', ANIM_NODE_DB_ID.kQuor_tuowei_02);
    // Without a node from the pool the trail is skipped, and the show goes on.
    if (!trail) return;
    this.nodeBg2.addChild(trail).setPosition(this.nodePEmit.x, this.nodePEmit.y);
    // Slows down towards the point of the burst and leaves the scene on arrival.
    tween(trail).to(seconds, { x, y }, ease.quadOut).removeSelf().start();
  }
  private burst(animName: string, { x, y }: Node, seconds: number): void {
    const boom = game.mgrPool.get('animNode', animName);
    if (!boom) return;
    this.nodeBg2.addChild(boom).setPosition(x, y).scale = BURST_SCALE;
    tween(boom).delay(seconds).removeSelf().start();
  }
}
