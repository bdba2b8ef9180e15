/*
 * Plays a headless game frame by frame and checks what a rider meets on his way: rings that close
 * round puddles, leaps, spills, cheers, and the pauses after which he is led on again.
 * `beforeEach` puts a fresh game into the shared `play`, and the small readers look into it at the
 * moment they are called. `setOff` then replaces the orders, puts the player at a cook's place and
 * sends him off, so it has to run before a case waits for puddles. Cases that need a row of
 * puddles swap `play.clock.random` for a constant 0 and put the old function back before they
 * compare.
 */
import { beforeEach, expect, it } from 'vitest';
import { orders } from '#content/goods/meals';
import { kite } from '#content/tables/parks/kite.story';
import townsfolk from '#content/tables/town/fix_NPC_feedback_db';
import { GUIDE } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import type { FixNpcFeedbackRow } from '@/game/town/rows';
import { newGame, type Play } from '@/headless';
import { farOn } from '@/world/nav/alongWay';
import { E_JOB_ID } from '@/zvframework/Const';
import { ItemConst } from '@/zvframework/ItemConst';
import { hasBrought, meal } from '../../../test/Rider';

let play: Play;
/**
 * This and the readers below are functions because `play` is replaced before each case; a value
 * read once would belong to an earlier game.
 */
const riders = () => play.game.mgrDelivery;
const says = () => play.game.mgrHud.action?.says;
/**
 * These are the signs on the overlay. The water itself is a child of `world.node` with the name
 * `puddle`, and the distance checks further down use that one where the player's contact with it
 * matters.
 */
const puddles = () => play.world.overlay.children.filter(({ name }) => name === 'puddle sign');
/**
 * Without a sign or a ring the chain gives undefined, which the comparison turns into false, so
 * callers can loop on it.
 */
const closes = () => puddles()[0]?.getChildByName('ring')?.active === true;
/**
 * The ids must exist in the table and have a way to them; the assertions let a wrong id fail here
 * instead of at a later step.
 */
const placeOf = (npcId: number) => {
  const { npcTag } = (townsfolk.rows as FixNpcFeedbackRow[]).find(({ id }) => id === npcId)!;
  return play.game.mgrGame.getWayTo(npcTag)!;
};

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 9, hour: 10, gold: 200, fps: 30 });
  play.game.mgrGuide.forceFinishGuide(GUIDE.rider);
  play.game.mgrJob.unlockJob(E_JOB_ID.delivery);
  play.closeAll();
  // An experienced rider, who doesn't slow down before puddles.
  hasBrought(play, 20);
  riders().startTakingOrder();
  riders().randomDelivery = () => false;
});

/**
 * 0 stands for going on foot: nothing is put into the bag, but the vehicle is still set, so that 0
 * replaces an earlier one.
 */
function rides(vehicle: number): void {
  if (vehicle) play.game.mgrBag.addItemAmount(vehicle, 1, '');
  play.game.mgrGame.setVehicleId(vehicle);
}
/** Leads the player off with this meal in hand, and two more orders on their cards. */
async function setOff(orderId: number) {
  const { startNpcId } = orders.find(({ id }) => id === orderId)!;
  // Leaves exactly two ids, none equal to `orderId`: 102 gives 101 and 103, while 105 gives 101
  // and 102.
  const others = [101, 102, 103].filter((id) => id !== orderId).slice(0, 2);
  const all = riders().getAllOrders();
  // Empties the manager's list in place. A new array in the variable would leave the manager with
  // its old orders.
  all.length = 0;
  // Only the first order is on its way to the customer (3); the others are merely received (2).
  // With 900 minutes left and cooling at 800, the meal stays hot for 100 game minutes, so neither
  // cold nor lateness disturbs a case.
  for (const [i, id] of [orderId, ...others].entries())
    all.push(meal({ orderId: id, orderState: i === 0 ? 3 : 2, leftDuration: 900, coolsAt: 800, serialNumber: i + 1 }));
  const { x, y } = placeOf(startNpcId);
  play.world.transmitToPos(x, y);
  await play.step(0.3);
  riders().goOn(all[0]);
  // Hands out the object that is in the list, not a copy, so callers see `orderState` and `spilt`
  // change as the game runs.
  return all[0]!;
}

it.each([
  ['a phone', 740, 360, ItemConst.ITEM_ID_BICYCLE],
  ['a computer', 854, 480, ItemConst.ITEM_ID_PHC],
])('on %s puddles come every few seconds, nothing covers them while their ring closes, and cheers can be read', async (_, width, height, vehicle) => {
  play.resize(width, height);
  rides(vehicle);
  const { screen, stick } = play.game.mgrHud;
  // Collected anew at each call, since the signs and the stick can change between frames.
  const over = () => [...screen!.readings, ...screen!.buttons, stick!.worldBounds];
  const isUnder = ({ x, y }: Point) => over().some((sign) => x > sign.x && x < sign.x + sign.width && y > sign.y && y < sign.y + sign.height);
  // Positions are in units of a view 576 high, whatever the window. Its width follows the window's
  // shape: 740 by 360 gives 576 × 740 / 360 = 1184.
  const isHidden = (at: Point) => isUnder(at) || at.y < 0 || at.y > 576 || at.x < 0 || at.x > (576 * width) / height;
  let [seconds, met, looks, cheers] = [0, 0, 0, 0];
  const [hidden, unread, aside]: [string[], string[], string[]] = [[], [], []];
  // Orders whose ways lead up, down, to the left and to the right.
  for (const id of [105, 102, 107, 404, 601, 303]) {
    const order = await setOff(id);
    let before = false;
    // At most 600 frames, which is 20 seconds of play for an order; a delivery ends the loop
    // sooner.
    for (let frame = 0; frame < 600 && order.orderState === 3; frame++) {
      await play.step(1 / 30);
      seconds += 1 / 30;
      if (says() === '跳！') riders().holdSteady?.run();
      const cheer = play.world.overlay.getChildByName('cheer')?.children[0];
      if (cheer) {
        cheers++;
        const { x, y, width: wide, height: high } = cheer.worldBounds;
        // Tests the left and right ends at half height; one covered end is enough to make the
        // cheer count as unread.
        if ([x, x + wide].some((side) => isHidden({ x: side, y: y + high / 2 }))) unread.push(`${id}: ${Math.round(x)}, ${Math.round(y)}`);
      }
      // Counts a puddle in the first frame of its closing ring only; `before` holds the answer of
      // the previous frame.
      if (closes() && !before) {
        met++;
        const [role, { x, y }] = [play.world.role!, puddles()[0]!];
        const far = farOn(role.wayAhead, { x, y });
        // The puddle should lie on the way ahead without a bend before it. At 200 units in a
        // straight line, up to 224 along the way are accepted.
        if (far > 1.12 * Math.hypot(x - role.x, y - role.y)) aside.push(`${id}: ${Math.round(x)}, ${Math.round(y)}`);
      }
      before = closes();
      if (!before) continue;
      looks++;
      const at = play.world.camera.toScreen(puddles()[0]!.position);
      if (isHidden(at)) hidden.push(`${id}: ${Math.round(at.x)}, ${Math.round(at.y)}`);
    }
  }
  // The strict comparisons also fail if nothing happened: no puddle makes the first quotient
  // infinite, and with no looks or cheers 0 < 0 is false.
  expect([seconds / met < 5, hidden.length < 0.03 * looks, unread.length < 0.1 * cheers, aside]).toEqual([true, true, true, []]);
});

it('the rings round puddle and button and the word on the button change in the same frame', async () => {
  await setOff(105);
  await play.until('the ring', closes);
  const hud = play.view('vHud');
  const seen: string[] = [];
  // Starts above the scales expected here, and takes in only those above 1, so it ends as the
  // ring's smallest size before it has closed.
  let least = 9;
  while (closes()) {
    const { scale } = puddles()[0]!.getChildByName('ring')!;
    if (scale > 1) least = Math.min(least, scale);
    seen.push([scale > 1, hud.nodeClosing.scale > 1, hud.labelAction.string !== '跳！'].join());
    await play.step(1 / 30);
  }
  // A set keeps the order of first entry, so this demands one change from all true to all false. A
  // frame in which one sign lagged would add a third entry. The last check wants the ring to
  // finish from a size still above 1.1.
  expect([[...new Set(seen)], least > 1.1]).toEqual([['true,true,true', 'false,false,false'], true]);
});

it.each([
  ['leaps over each in time leaps over all', () => says() === '跳！', 0, ['漂亮！快一截', '连跳2个！快一截', '连跳3个！快一截']],
  ['holds his meal steady once gets it through all of them', () => says() === '端稳' && !closes() && puddles().length === 3, 0, ['稳！']],
  ['does nothing spills once', () => false, 1, ['洒了！']],
])('of three puddles in a row, a rider who %s', async (_, isTime, spilt, cheers) => {
  const { random } = play.clock;
  play.clock.random = () => 0;
  const order = await setOff(105);
  await play.until('three of them', () => puddles().length === 3);
  const read = new Set<string>();
  let pressed = 0;
  // The last puddle may vanish before its cheer is on the screen, hence the wait for at least one
  // text.
  while (puddles().length > 0 || read.size === 0) {
    await play.step(1 / 30);
    if (isTime()) {
      pressed++;
      await play.tap('vHud/buttonAction');
    }
    // The `$` belongs to the spill alone, which must be the whole text; the other words need only
    // begin it.
    for (const text of play.texts()) if (/^(漂亮|连跳|稳|洒了！$)/.test(text)) read.add(text);
    if (order.orderState !== 3) break;
  }
  play.clock.random = random;
  // A spill expects no press, otherwise one press for each cheer: three for the leaps, a single
  // one for holding steady.
  expect([order.spilt, [...read], pressed]).toEqual([spilt, cheers, spilt ? 0 : cheers.length]);
});

it('after a spill in the first puddle of a row the player goes through no other', async () => {
  const { random } = play.clock;
  play.clock.random = () => 0;
  const order = await setOff(105);
  await play.until('three of them', () => puddles().length === 3);
  const waters = () => play.world.node.children.filter(({ name }) => name === 'puddle');
  // Keeps the nodes of the second and third puddle themselves, so that puddles which appear later
  // under the same name don't count.
  const others = waters().slice(1);
  await play.until('the spill', () => order.spilt === 1);
  play.clock.random = random;
  let wet = 0;
  // Looks for 3 seconds and counts each frame in which the player is within 50 units of one of
  // those two.
  for (let frame = 0; frame < 90; frame++) {
    await play.step(1 / 30);
    const { x, y } = play.world.role!;
    wet += waters().filter((water) => others.includes(water) && Math.hypot(water.x - x, water.y - y) < 50).length;
  }
  expect([others.length, wet]).toEqual([2, 0]);
});

it('a rider who lets go of the stick in the frame after the first puddle has appeared is led on', async () => {
  await setOff(105);
  // Goes by single frames so that the stick is let go right after the first sign appears; a longer
  // step could miss that moment.
  for (let frame = 0; puddles().length === 0 && frame < 300; frame++) await play.step(1 / 30);
  play.world.role!.stopWalk();
  await play.step(0.5);
  expect(play.world.role!.isLed).toBe(true);
});

it('the fifth leap in a row brings a new cheer, and the next shift begins a new row', async () => {
  const { random } = play.clock;
  play.clock.random = () => 0;
  const leapOn = async (...ids: number[]) => {
    const read = new Set<string>();
    for (const id of ids) {
      const order = await setOff(id);
      for (let frame = 0; frame < 900 && order.orderState === 3; frame++) {
        await play.step(1 / 30);
        if (says() === '跳！') riders().holdSteady?.run();
        // The second pattern is for the fifth cheer, which starts with the number itself instead
        // of 连跳.
        for (const text of play.texts()) if (/快一截|^\d+个！/.test(text)) read.add(text);
      }
    }
    return [...read];
  };
  const first = await leapOn(105, 102, 107);
  riders().endTakingOrder();
  await play.step(1);
  await play.closeAll();
  riders().startTakingOrder();
  const second = await leapOn(105);
  play.clock.random = random;
  // Entries 3 to 5 are the cheers of the fourth, fifth and sixth leap, so the row has to carry on
  // from one order to the next. The first cheer after the new shift is that of a single leap
  // again.
  expect([first.slice(3, 6), second[0]]).toEqual([['连跳4个！快一截', expect.stringMatching(/^5个！.{4,}/), '连跳6个！快一截'], '漂亮！快一截']);
});

it('a rider is led on at once after a short touch of the stick, and some seconds after a tap at the scenery', async () => {
  await setOff(303);
  const role = play.world.role!;
  await play.step(1);
  await play.key('w', 0.1);
  await play.step(0.2);
  const led = [role.isLed];
  // Measures from the end of the stroll: still not led after 4 seconds, but led after 5.5.
  const ridesOn = async () => {
    await play.until('the end of that way', () => role.target === null, 3);
    await play.step(4);
    led.push(role.isLed);
    await play.step(1.5);
    led.push(role.isLed);
  };
  role.strollTo({ x: role.x - 60, y: role.y }, () => {});
  await ridesOn();
  // An open dialog also keeps the player from being led on.
  role.stopWalk();
  await play.open('vBagDialog');
  await play.live({ seconds: 7 });
  led.push(role.isLed);
  play.closeAll();
  await play.step(5.5);
  expect([...led, role.isLed]).toEqual([true, false, true, false, true]);
});

it.each([
  ['nothing to use near by rides on after a second', false, [false, true, true]],
  ['a tree beside him looks at it first', true, [false, false, true]],
])('a rider who steers and lets go with %s', async (_, bTree, led) => {
  await setOff(303);
  const role = play.world.role!;
  const { x, y } = play.game.mgrGame.getNpcPos('InteractiveTree', kite.id);
  play.world.transmitToPos(x, y - (bTree ? 30 : 400));
  await play.step(0.5);
  await play.key('a', 0.4);
  const seen: boolean[] = [];
  // The looks come 0.7, 1.5 and 5.5 seconds after the key is released. Beside the tree the second
  // must still find him waiting.
  for (const seconds of [0.7, 0.8, 4]) {
    await play.step(seconds);
    seen.push(role.isLed);
  }
  expect(seen).toEqual(led);
});

it('a rider who stops at a tree has time to read its sign, shake it, and pick up what falls', async () => {
  const { mgrGame, mgrTrees } = play.game;
  await setOff(303);
  const { x, y } = mgrGame.getNpcPos('InteractiveTree', kite.id);
  play.world.transmitToPos(x, y - 30);
  const role = play.world.role!;
  await play.until('its sign', () => play.shows('摇一摇'), 4);
  await play.step(3);
  const left = () => mgrTrees.isTreeCouldShake(kite.id);
  // Shakes until a result differs from 0 or the tree can't be shaken any more; the condition does
  // all the work.
  while (left() && mgrTrees.tryShake(kite.id) === 0);
  await play.tap('摇一摇');
  await play.step(4);
  const stays = role.isLed;
  await play.until('his way', () => role.isLed, 5);
  expect(stays).toBe(false);
});

const paces = [
  ['on foot', 0, 1],
  ['on a bicycle', ItemConst.ITEM_ID_BICYCLE, 1],
  ['on a quick scooter', ItemConst.ITEM_ID_PHC, 1.3],
] as const;

it.each(paces)('%s a leap begins with the press, and ends behind the water', async (_, vehicle, quicker) => {
  rides(vehicle);
  await setOff(105);
  const role = play.world.role!;
  role.debugSpeedMultiple = quicker;
  await play.until('the closed ring', () => says() === '跳！');
  const { x, y } = puddles()[0]!;
  const way = Math.hypot(role.x - x, role.y - y);
  const before = role.moveSpeed;
  riders().holdSteady!.run();
  await play.step(1 / 30);
  const atOnce = [role.spine!.y > 0, role.moveSpeed > 1.3 * before, play.texts().includes('漂亮！快一截')];
  const from = { x: role.x, y: role.y };
  await play.until('the ground', () => role.spine!.y === 0, 2);
  // `from` is taken one frame after the press, when part of the way is already covered, so the
  // leap must carry him at least 30 units past the puddle's middle even from there.
  expect([...atOnce, Math.hypot(role.x - from.x, role.y - from.y) > way + 30]).toEqual([true, true, true, true]);
});

const vehicles = [
  ['on foot', 0],
  ['on a bicycle', ItemConst.ITEM_ID_BICYCLE],
  ['on a scooter', ItemConst.ITEM_ID_PHC],
] as const;
// Pairs each vehicle with both waits, six cases in all. The wait stands second because the title
// fills its gaps in this order.
it.each(vehicles.flatMap(([how, vehicle]) => [0, 0.5].map((waits) => [how, waits, vehicle] as const)))(
  '%s a press %s seconds after “跳！” leaps, and the next ring in a row begins after the landing',
  async (_, waits, vehicle) => {
    rides(vehicle);
    const { random } = play.clock;
    play.clock.random = () => 0;
    const role = play.world.role!;
    let [presses, inARow, inTheAir, spilt] = [0, 0, 0, 0];
    for (const id of [105, 102, 107, 404, 601, 303]) {
      const order = await setOff(id);
      let [read, before] = [0, 0];
      for (let frame = 0; frame < 600 && order.orderState === 3; frame++) {
        await play.step(1 / 30);
        const left = puddles().length;
        if (closes() && role.spine!.y > 0) inTheAir++;
        // Seconds for which the word has been up without a break. With a wait of 0 the press comes
        // in the first frame that shows it.
        read = says() === '跳！' ? read + 1 / 30 : 0;
        if (read > waits) {
          riders().holdSteady!.run();
          presses++;
          if (left < before) inARow++;
        }
        // Holds the highest number of puddles since there were none. With three, `before` is 3;
        // after the first is passed, 2 < 3 marks the next press as one within a row. At 0 left it
        // falls back to 0.
        before = Math.max(left, left && before);
      }
      spilt += order.spilt;
    }
    play.clock.random = random;
    expect([presses > 5, inARow > 0, inTheAir, spilt]).toEqual([true, true, 0, 0]);
  },
);

it.each([
  ['beside it', 'd', 110],
  ['away from it', 's', 110],
  ['nowhere', '', 0],
])('a rider who steers %s before a puddle soon goes on as usual, without a spill or a leap', async (_, key, below) => {
  const order = await setOff(105);
  const role = play.world.role!;
  await play.until('the closed ring', () => says() === '跳！');
  const usual = role.moveSpeed;
  const puddle = play.world.node.getChildByName('puddle')!;
  // Puts the player 60 units to the side and 110 below, well outside the 50 units that count as
  // water elsewhere in these cases.
  if (below) role.setPosition(puddle.x - 60, puddle.y - below);
  else role.stopWalk();
  if (key) await play.key(key, 0.1);
  else await play.step(0.1);
  // Presses although the puddle no longer concerns him; this must bring neither a leap nor a
  // cheer.
  riders().holdSteady?.run();
  await play.step(0.3);
  expect([says(), riders().holdSteady, order.spilt, role.moveSpeed, riders().getNext() === order]).toEqual(['去送餐', null, 0, usual, true]);
  expect(play.texts().join()).not.toContain('快一截');
});

it.each(paces)('%s a meal spills while the rider is in the water, and a press before that still counts', async (_, vehicle, quicker) => {
  rides(vehicle);
  const order = await setOff(105);
  const role = play.world.role!;
  role.debugSpeedMultiple = quicker;
  const isInWater = () => {
    const water = play.world.node.getChildByName('puddle');
    return water !== null && Math.hypot(role.x - water.x, role.y - water.y) < 50;
  };
  await play.until('the water', isInWater);
  const { x, y } = play.world.node.getChildByName('puddle')!;
  await play.until('the spilt soup', () => play.texts().includes('洒了！'), 1);
  // Measured when the text shows up: less than 50 means that the meal spilt in the water and not
  // behind it.
  const far = Math.hypot(role.x - x, role.y - y);
  const next = await setOff(107);
  // The rider is already within 50 units of the middle here, yet a press in this moment must still
  // save the meal.
  await play.until('the next water', isInWater);
  riders().holdSteady!.run();
  await play.step(0.5);
  expect([order.spilt, far < 50, next.spilt]).toEqual([1, true, 0]);
});

it.each([
  ['leaps over it is quicker for a moment', true, true],
  ['does nothing loses nothing', false, false],
])('puddles lie on the way to a cook, too: a rider who %s', async (_, bPresses, bQuicker) => {
  rides(ItemConst.ITEM_ID_BICYCLE);
  const order = await setOff(105);
  // Back to merely received, so that `goOn` below leads to the cook instead of the customer. The
  // 2500 units leave room for puddles on that way.
  Object.assign(order, { orderState: 2 });
  play.world.transmitToPos(play.world.role!.x + 2500, play.world.role!.y);
  riders().goOn(order);
  const role = play.world.role!;
  await play.until('the way', () => role.isWalking);
  const usual = role.moveSpeed;
  const read = new Set<string | undefined>();
  const speeds: number[] = [];
  for (let frame = 0; frame < 300 && order.orderState === 2; frame++) {
    await play.step(1 / 30);
    read.add(says());
    // Speeds count only while he walks, so a halt can't pull down the minimum that is compared
    // with the usual speed.
    if (role.isWalking) speeds.push(role.moveSpeed);
    if (bPresses && says() === '跳！') riders().holdSteady!.run();
  }
  // No meal is in hand on this way, so the word for holding it steady must not appear and nothing
  // can be spilt.
  expect([read.has('准备'), read.has('跳！'), read.has('端稳'), order.spilt]).toEqual([true, true, false, 0]);
  expect([Math.max(...speeds) > usual, Math.min(...speeds) >= usual]).toEqual([bQuicker, true]);
});
