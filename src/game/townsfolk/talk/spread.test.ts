/*
 * Puts people, names, speech bubbles and parts of the HUD where they compete for room, then
 * compares their rectangles in world coordinates. Most bubble tests silence the other actors, move
 * the player, let a line be spoken and give the words time to settle before measuring. Several
 * also work out where the paper would hang if it had not moved and require a collision there, so
 * that a pass proves the words made way. The last test calls `findRoom` directly, without a game.
 */
import { expect, it } from 'vitest';
import { overlaps } from '@/engine/geometry';
import { newGame, type Play } from '@/headless';
import { findRoom } from './spread';

it('words cover neither other words nor the name of a person who can be spoken to', async () => {
  const play = await newGame({ slot: 1, hour: 9 });
  const other = [...play.world.actorsMap.values()].find(({ interactiveName }) => interactiveName === 'NPCFishMan')!;
  play.world.transmitToPos(other.x + 60, other.y - 30);
  await play.step(1);
  other.playBubble('我先说。', 'normal', { seconds: 4, bUpdate: true });
  play.world.role!.playBubble('我也说一句。', 'normal', { seconds: 4, bUpdate: true });
  await play.step(1.5);
  // Signs with zero opacity are left out, since they can't cover anything the player sees.
  const signs = play.world.overlay.children.filter(({ name, opacity }) => (name === 'bubble' || name.startsWith('title ')) && opacity > 0);
  // The paper of a bubble, or the plate of a name.
  const boxes = signs.map(({ name, children }) => (name === 'bubble' ? children.at(-1)! : children[0]!).worldBounds);
  // With fewer than two boxes the loop below would compare nothing and pass.
  expect(boxes.length).toBeGreaterThan(1);
  for (const [i, a] of boxes.entries()) for (const b of boxes.slice(i + 1)) expect(overlaps(a, b)).toBe(false);
});

it('two signs never overlap while one person walks past the other, and only the nearer one has a name', async () => {
  const play = await newGame({ slot: 1, hour: 9 });
  const named = (who: string) => [...play.world.actorsMap.values()].find(({ interactiveName }) => interactiveName === who)!;
  const [stands, walks] = [named('NPCFishMan'), named('NPCBaozi')];
  play.world.transmitToPos(stands.x + 10, stands.y - 30);
  // Counts the positions at which two names are shown. The walk has 45 of them, from -110 to 110
  // in steps of 5, and more than 20 must count, or the checks in the loop would have proved too
  // little.
  let both = 0;
  for (let way = -110; way <= 110; way += 5) {
    walks.setPosition(stands.x + way, stands.y - 5);
    await play.step(0.05);
    const signs = play.world.overlay.children.filter(({ name, opacity }) => name.startsWith('title ') && opacity > 0);
    if (signs.length < 2) continue;
    both++;
    // A sign has several parts, and inactive ones aren't drawn, so only the active parts of one
    // sign are compared with those of the other.
    const [a, b] = signs.map(({ children }) => children.filter(({ active }) => active).map(({ worldBounds }) => worldBounds));
    expect(
      a!.some((one) => b!.some((other) => overlaps(one, other))),
      `${way}`,
    ).toBe(false);
    // The first child is the plate with the name, and exactly one of the two signs may show it.
    expect(signs.filter(({ children }) => children[0]!.active)).toHaveLength(1);
  }
  expect(both).toBeGreaterThan(20);
});

it.each([
  { dx: 0, dy: 40 },
  { dx: 30, dy: 60 },
  { dx: -20, dy: 20 },
])("no name covers the player's face, $dx and $dy away from its owner", async ({ dx, dy }) => {
  const play = await newGame({ slot: 1, hour: 9 });
  const other = [...play.world.actorsMap.values()].find(({ interactiveName }) => interactiveName === 'NPCFishMan')!;
  play.world.transmitToPos(other.x + dx, other.y + dy);
  await play.step(1.5);
  const names = play.world.overlay.children.filter(({ name }) => name.startsWith('title ')).map(({ children }) => children[0]!.worldBounds);
  const { x, y } = play.world.role!;
  // The face is taken as a box 48 wide, from 54 to 90 above the player's position. Both corners
  // are converted, so that its size is in the same world units as the bounds of the names.
  const [chin, crown] = [play.world.node.toWorld({ x: x - 24, y: y + 54 }), play.world.node.toWorld({ x: x + 24, y: y + 90 })];
  const face = { ...chin, width: crown.x - chin.x, height: crown.y - chin.y };
  expect(names.length).toBeGreaterThan(0);
  expect(names.filter((name) => overlaps(name, face))).toEqual([]);
});

it('the sign of a thing on the ground stays there, behind a person in front of it', async () => {
  const play = await newGame({ slot: 1, hour: 9 });
  const { mgrGarbage } = play.game;
  const other = [...play.world.actorsMap.values()].find(({ interactiveName }) => interactiveName === 'NPCFishMan')!;
  play.world.transmitToPos(other.x + 40, other.y);
  // Two things lie 12 apart, 15 above the person's position. Both signs are expected at 50, which
  // is 35 above each thing, so neither has risen to avoid the other or the person.
  for (const dx of [0, 12]) mgrGarbage.addGarbage(other.x + dx, other.y + 15, 101, 1);
  await play.step(1.5);
  // These signs are children of the map itself, not of the overlay, so their `zIndex` can be
  // compared with that of a person.
  const signs = play.world.node.children.filter(({ name }) => name.startsWith('title '));
  expect(signs.map(({ y, zIndex }) => [Math.round(y - other.y), zIndex < other.zIndex])).toEqual([
    [50, true],
    [50, true],
  ]);
});

/** Silences everybody but the speaker. */
const hush = (play: Play, speaker: object): void => {
  // Also lifts a ban on the speaker. Actors who join the map after this call are not silenced.
  for (const one of play.world.actorsMap.values()) one.bBanBubble = one !== speaker;
};

it("words don't cover the clock", async () => {
  const play = await newGame({ slot: 1, hour: 9 });
  const who = Object.values(play.world.allNpcs.NPCGongtou!)[0]!;
  hush(play, who);
  play.world.transmitToPos(who.x, who.y - 200);
  await play.step(0.5);
  who.playBubble('谁把时间挡住了？', 'normal', { seconds: 4 });
  await play.step(1.5);
  const paper = play.world.overlay.find('bubble')!.children.at(-1)!.worldBounds;
  const [clock] = play.game.mgrHud.screen!.readings;
  const head = play.world.node.toWorld({ x: who.x, y: who.y + 110 });
  // Makes sure the clock really is in the way: the head is between its left and right edges, and
  // paper hung at the head would reach above its lower edge.
  expect({ pastLeftEdge: head.x > clock!.x, beforeRightEdge: head.x < clock!.x + clock!.width, below: head.y + paper.height > clock!.y }).toEqual({
    pastLeftEdge: true,
    beforeRightEdge: true,
    below: true,
  });
  expect(overlaps(paper, clock!)).toBe(false);
});

// `coverOf` is a function because the part of the HUD exists only once the test has started its
// game.
it.each([
  { what: 'under the stick', away: 380, coverOf: ({ game }: Play) => game.mgrHud.stick!.worldBounds },
  { what: 'behind the phone', away: -400, coverOf: (play: Play) => play.view('vHud').buttonPhone.node.worldBounds },
])('no words hang $what', async ({ away, coverOf }) => {
  const play = await newGame({ slot: 1, hour: 9 });
  const who = Object.values(play.world.allNpcs.NPCGongtou!)[0]!;
  hush(play, who);
  play.world.transmitToPos(who.x + away, who.y + 230);
  await play.step(0.5);
  who.playBubble('谁把我的话按住了？', 'normal', { seconds: 4, bUpdate: true });
  await play.step(1.5);
  const paper = play.world.overlay.find('bubble')!.children.at(-1)!.worldBounds;
  const cover = coverOf(play);
  const head = play.world.node.toWorld({ x: who.x, y: who.y + 110 });
  // Where the paper would hang without making way: centred over the head, with its lower edge at
  // the head.
  const usual = { ...paper, x: head.x - paper.width / 2, y: head.y };
  expect([overlaps(usual, cover), overlaps(paper, cover)]).toEqual([true, false]);
});

it('no words hang behind the notes of a street cleaner', async () => {
  const play = await newGame({ slot: 1, day: 103, hour: 9 });
  const who = Object.values(play.world.allNpcs.NPCGongtou!)[0]!;
  hush(play, who);
  play.game.mgrCataclysm._debugEnterStage(3);
  await play.settle();
  play.closeAll();
  play.world.transmitToPos(who.x, who.y);
  play.game.mgrCataclysm2.enterClean();
  await play.step(0.5);
  const cover = play.view('vGameCleanStreetUi').labelRestTime.node.parent!.worldBounds;
  // Turns the middle of the panel's lower edge into map coordinates, so that the speaker can be
  // placed relative to it.
  const place = play.world.node.toLocal({ x: cover.x + cover.width / 2, y: cover.y });
  // With the head taken as 130 above the position, the words would begin 20 below the panel and
  // reach into it.
  who.setPosition(place.x, place.y - 150);
  // Six seconds outlast the 20 steps of 0.1 below, so the bubble is still there when it is
  // measured.
  who.playBubble('谁把我的话按住了？', 'normal', { seconds: 6, bUpdate: true });
  // The words slide to their place.
  for (let look = 0; look < 20; look++) await play.step(0.1);
  const paper = play.world.overlay.find('bubble')!.children.at(-1)!.worldBounds;
  const head = play.world.node.toWorld({ x: who.x, y: who.y + 130 });
  const usual = { ...paper, x: head.x - paper.width / 2, y: head.y };
  expect([overlaps(usual, cover), overlaps(paper, cover)]).toEqual([true, false]);
}, 30_000);

it('words in the street can be read on a phone with 480 lines', async () => {
  const play = await newGame({ slot: 1, hour: 9 });
  const words = '看得清吗？';
  play.world.role!.playBubble(words, 'normal', { seconds: 4, bUpdate: true });
  await play.step(1);
  const bubble = play.world.overlay.children.find(({ name, opacity }) => name === 'bubble' && opacity > 0)!;
  const [written] = bubble.children.at(-1)!.children;
  const sign = written!.worldBounds.width / words.length;
  // A height of 576 is scaled to 480, a factor of 5/6, so each sign must be at least 18 wide in
  // the world to reach 15. For these five signs that makes 90.
  expect((sign * 480) / 576).toBeGreaterThanOrEqual(15);
});

it('a person who speaks in front of a door leaves its sign free', async () => {
  const play = await newGame({ slot: 1, hour: 9 });
  const who = Object.values(play.world.allNpcs.NPCHotel!)[0]!;
  hush(play, who);
  play.world.transmitToPos(who.x - 150, who.y - 60);
  await play.step(0.5);
  who.playBubble('三号房打呼噜，别选。', 'normal', { seconds: 4 });
  await play.step(1.5);
  const said = play.world.overlay.find('bubble')!;
  const paper = said.children.at(-1)!.worldBounds;
  // The boards are given in map coordinates, so two opposite corners of each are converted to
  // compare them with the paper.
  const boards = play.game.mgrGame.boards.map(({ x, y, width, height }) => {
    const [from, to] = [play.world.node.toWorld({ x, y }), play.world.node.toWorld({ x: x + width, y: y + height })];
    return { ...from, width: to.x - from.x, height: to.y - from.y };
  });
  const head = play.world.node.toWorld({ x: who.x, y: who.y + 112 });
  const covers = (box: typeof paper) => boards.some((board) => overlaps(board, box));
  // The words must be fully visible, would cover a board at the height of the head, and cover none
  // where they hang now.
  expect([said.opacity, covers({ ...paper, y: head.y }), covers(paper)]).toEqual([255, true, false]);
});

it("words of a passer-by and the news of the radio don't overlap", async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 14 });
  const { mgrRadioStation, mgrPlot } = play.game;
  // Keeps series tasks from starting, whose talk could get in the way of the news.
  mgrPlot.isSeriesTaskCanStart = () => false;
  await play.closeAll();
  mgrRadioStation.showNewsInforFor = () => {};
  mgrRadioStation.bNeedTipNewsInScene = true;
  await play.appears('vHudNews/nodeNews', 5);
  const news = () => play.view('vHudNews').nodeNews.worldBounds;
  const who = Object.values(play.world.allNpcs.NPCGongtou!)[0]!;
  hush(play, who);
  const { x, y } = play.world.node.toLocal(news());
  const { role } = play.world;
  // Puts the speaker as far from the player as a point 60 to the right of the news panel's left
  // edge and 170 below its lower edge. With the head 110 up, the words begin 60 below the panel.
  play.world.transmitToPos(who.x + role!.x - x - 60, who.y + 170 + role!.y - y);
  // Waits until the others have finished.
  await play.step(2);
  who.playBubble('谁在我头上广播？', 'normal', { seconds: 4 });
  await play.step(1.5);
  const said = play.world.overlay.find('bubble')!;
  const paper = said.children.at(-1)!.worldBounds;
  const head = play.world.node.toWorld({ x: who.x, y: who.y + 110 });
  // Small talk that finds no room may stay hidden, and hidden words can't collide with the news.
  const bRead = said.opacity > 0;
  expect([overlaps({ ...paper, x: head.x - paper.width / 2, y: head.y }, news()), bRead && overlaps(paper, news())]).toEqual([true, false]);
});

it("words of a person beside the task card don't slide under it", async () => {
  // A wish makes the card tall.
  const play = await newGame({ slot: 1, day: 5, hour: 9, gold: 1000 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  await play.closeAll();
  const who = Object.values(play.world.allNpcs.NPCGongtou!)[0]!;
  hush(play, who);
  play.world.transmitToPos(who.x + 200, who.y - 150);
  await play.live({ seconds: 1 });
  who.playBubble('谁的条子这么长？念到底天都黑了。', 'normal', { seconds: 4, bUpdate: true });
  await play.step(1.5);
  const paper = play.world.overlay.find('bubble')!.children.at(-1)!.worldBounds;
  const { card } = play.game.mgrHud.screen!;
  const head = play.world.node.toWorld({ x: who.x, y: who.y + 110 });
  expect(head.x).toBeGreaterThan(card!.x + card!.width);
  // The head is to the right of the card, but paper centred on it would reach back over the card.
  // Only `x` is put back here, so the words must have moved sideways.
  expect(overlaps({ ...paper, x: head.x - paper.width / 2 }, card!)).toBe(true);
  expect(overlaps(paper, card!)).toBe(false);
});

it('of several people in one place the nearest speak, and the others wait for room', () => {
  const words = { x: 0, y: 100, width: 200, height: 50 };
  // The first keeps its place at 100. The second goes to 100 + 50 + 4 = 154, a rise of 54. For the
  // third the next free place is 208, but a rise of 108 is more than small talk may move (90), and
  // sinking by 54 counts as 162, so it gets `undefined`. Words that must be read may move up to
  // 250 and take the 208.
  const [first, second, third, told] = findRoom([words, words, words, { ...words, bTold: true }], [], []);
  expect({ first, secondMoves: second! > 0, third, toldMovesFurther: told! > second! }).toEqual({
    first: 0,
    secondMoves: true,
    third: undefined,
    toldMovesFurther: true,
  });
});
