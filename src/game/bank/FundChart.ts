/*
 * Draws a fund's daily prices into a given area whose origin is its middle. `show` reads the
 * prices, draws grid, labels and trade dots at once, and starts a tween that calls `ride` to
 * redraw the line a little longer each time. Both place things through the same function `at`,
 * which turns a day's index into a position. `show` may be called again, because it clears the
 * earlier drawing and stops a running ride.
 */
import { ease } from '@/engine/easing';
import { Graphics } from '@/engine/graphics';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { picture, words } from '@/kit/build';
import { color } from '@/kit/style';
import { game } from '@/zvframework/game';
import { DAY } from '@/zvframework/tools/time';
import { FUND_COLOR } from './fundColor';

/**
 * Number of gaps between grid lines, so five lines are drawn.
 */
const LINES = 4;
const RIDE = 0.8;
/** Legend below the dates: colour of the dot, its meaning, and x. */
const LEGEND = [
  [color.tomato, '买入', 0],
  [color.plate, '卖出', 64],
] as const;
const SMALL = { size: 14, color: color.ink2 } as const;

/** Chart of a fund's price over the last days. When it opens, a cart rides along the line, which is drawn behind its wheels. */
export class FundChart {
  private readonly grid: Graphics;
  /**
   * Has its own Graphics because each step of the ride clears it, while grid and dots must stay.
   */
  private readonly line: Graphics;
  private readonly points: Graphics;
  private readonly labels: Node;
  private readonly cart: Node;

  constructor(private readonly area: Node) {
    const pen = () => area.addChild(new Node()).addComponent(Graphics);
    this.grid = pen();
    this.line = pen();
    this.points = pen();
    this.labels = area.addChild(new Node());
    this.cart = area.addChild(picture(game.mgrGameRole.getRoleRes('fundCart')!));
    // Anchored at the middle of its lower edge, so the cart stands on the line and tilts about
    // that point.
    this.cart.setAnchorPoint(0.5, 0);
    this.cart.scale = 0.74;
  }

  /**
   * Needs at least 2 days, because `at` divides by `days - 1`.
   */
  show(fundId: number, days: number): void {
    const { mgrBank, mgrGameTimer } = game;
    const today = mgrGameTimer.getCurDayIndex();
    // Ends with yesterday: on day 40, 30 days cover days 10 to 39.
    const values = Array.from({ length: days }, (_, i) => mgrBank.getFundNetValue(fundId, today - days + i));
    const [low, high] = [Math.min(...values), Math.max(...values)];
    const { width, height } = this.area;
    // The lowest price lies on the bottom edge and the highest on the top edge. If all prices are
    // equal, the line runs through the middle instead of dividing by 0.
    const at = (i: number): [x: number, y: number] => [
      (i * width) / (days - 1) - width / 2,
      (high > low ? ((values[i]! - low) * height) / (high - low) : height / 2) - height / 2,
    ];

    for (const pen of [this.grid, this.line, this.points]) pen.clear();
    this.labels.removeAllChildren();
    Object.assign(this.grid, { strokeColor: color.line, lineWidth: 1.4 });
    for (let k = 0; k <= LINES; k++) {
      const y = (k * height) / LINES - height / 2;
      this.grid.moveTo(-width / 2, y).lineTo(width / 2, y);
      // Prices from 1 to 1.2 give the labels 1.000, 1.050, 1.100, 1.150 and 1.200.
      this.write((low + (k / LINES) * (high - low)).toFixed(3), -width / 2 - 5, y, 1);
    }
    this.grid.stroke();
    for (let i = 0; i < days; i++) {
      // For 30 days this labels every fifth index from 0 to 25, and 29 as the last.
      if (i === 0 || i === days - 1 || i % Math.floor(days / 6) === 0) this.write(this.dateOf(days - i), at(i)[0], -height / 2 - 15, 0.5);
      // A day with both a purchase and a sale gets the colour of the purchase.
      const mark = mgrBank.isBuyPoint(fundId, today - days + i) ? color.tomato : mgrBank.isSalePoint(fundId, today - days + i) ? color.plate : null;
      if (mark === null) continue;
      this.dot(...at(i), mark);
    }
    for (const [mark, says, x] of LEGEND) {
      this.dot(x - width / 2, -height / 2 - 36, mark);
      this.write(says, x + 12 - width / 2, -height / 2 - 36, 0);
    }

    // Otherwise an unfinished ride would go on redrawing the line with the earlier prices.
    stopTweens(this.cart);
    const ride = (part: number) => this.ride(part * (days - 1), at);
    tween(this.cart).over(RIDE, ride, ease.sineInOut).start();
  }

  /** Draws the line up to the cart, and the cart at its end. */
  private ride(done: number, at: (i: number) => [x: number, y: number]): void {
    // At 3.25 the line passes points 0 to 3 and ends a quarter of the way to point 4.
    const whole = Math.floor(done);
    const [from, to] = [at(whole), at(Math.ceil(done))];
    const end = [from[0] + (to[0] - from[0]) * (done - whole), from[1] + (to[1] - from[1]) * (done - whole)] as const;
    this.line.clear();
    // The wide white stroke comes first and leaves a border of 2.2 on each side of the coloured
    // one.
    for (const [strokeColor, lineWidth] of [[color.white, 9] as const, [FUND_COLOR.gain, 4.6] as const]) {
      Object.assign(this.line, { strokeColor, lineWidth });
      this.line.moveTo(...at(0));
      for (let i = 1; i <= whole; i++) this.line.lineTo(...at(i));
      this.line.lineTo(...end).stroke();
    }
    this.cart.setPosition(...end);
    // Takes the slope of the segment under the cart. At 3.25 these are points 3 and 4; the limits
    // 0 and 1 give the first segment at the start.
    const before = at(Math.max(0, Math.ceil(done) - 1));
    const next = at(Math.max(1, Math.ceil(done)));
    this.cart.angle = (Math.atan2(next[1] - before[1], next[0] - before[0]) * 180) / Math.PI;
  }

  private dot(x: number, y: number, mark: number): void {
    // Each circle is filled before the colour changes, which leaves a white ring of 2.5 around the
    // dot.
    this.points.fillColor = color.white;
    this.points.circle(x, y, 7.5).fill();
    this.points.fillColor = mark;
    this.points.circle(x, y, 5).fill();
  }
  private dateOf(ago: number): string {
    if (ago === 1) return '昨天';
    if (ago === 2) return '前天';
    // Game time counts seconds and Date takes milliseconds.
    const date = new Date(1000 * (game.mgrGameTimer.getCurTime() - DAY * ago));
    return `${date.getMonth() + 1}/${date.getDate()}`;
  }
  private write(text: string, x: number, y: number, anchorX: number): void {
    // `anchorX` tells which part of the text lies at x: 0 its start, 0.5 its middle, 1 its end.
    const { node } = words(text, 'note', SMALL);
    node.setAnchorPoint(anchorX, 0.5);
    this.labels.addChild(node).setPosition(x, y);
  }
}
