import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import type { BoxCollider } from '@/engine/physics/collider';
import { Sprite } from '@/engine/sprite';
import { picture } from '@/kit/build';
import { speech } from '@/kit/speech';
import { icon, row, say, shine } from '@/kit/words';
import { CAR } from '@/world/driving/carNode';
import { ASPHALT, block, dashes, GRASS, LAYER, parked, person, stand, wall, zone } from '@/world/driving/ground';
import { ZV2DLight } from '@/world/light/ZV2DLight';
import { ZVPointLight } from '@/world/light/ZVPointLight';
import type { ShiftMood } from '../rows';
import { didiParkingPoint } from './didiParkingPoint';
import { ALONG, BAY, CAR_RENT, GAS_STATION, HALF, HOMES, neighbours, places, STOP_LINE, type StreetPlace, UP, WALK } from './plan';
import { trafficLight } from './trafficLight';

const PAVING = 0xf1e1c6;
const KERB = 0xfff4dc;
const WATER = 0x8fd0ee;
const BANK = 0xd9c79c;
const [WEST, EAST, SOUTH, NORTH] = [UP[0], UP.at(-1)!, ALONG[0], ALONG.at(-1)!] as const;
const MARGIN = 760;
/** Map units by which a bumper can come over the kerb. Beyond that the pavement belongs to pedestrians. */
const SPILL = 12;
/** `ROUND`: radius of a kerb at a corner. `FREE`: map units of a corner that are kept free of walls. */
const ROUND = 110;
const FREE = 84;
/** Map units between the rows of houses behind the first one. */
const BEHIND = 470;
/** Size of a lay-by for one parked car. */
const LAY_BY = { wide: 190, high: 56 } as const;
/** Map units from the middle of a street to the first house. */
const EDGE = HALF + WALK + 14;
const LIGHTS = { green: 0x4fd06a, red: 0xe8492f, dark: 0x4a5568 } as const;

export interface Streets {
  ground: Node;
  /** A node for each place, by its name, in the middle of the street. */
  structure: Node;
  /** A node where customers wait at each place, by the same names. */
  npcPoints: Node;
  /** The blue mark on the road at each place, shown while the car has to stop there. */
  bays: Map<string, Node>;
  lights: trafficLight[];
}

/** Adds a house of the town. Its windows shine in the evening. */
function house(parent: Node, path: string, x: number, y: number): Node {
  const node = stand(parent, path, x, y);
  if (!assets.exists(`${path}@lit`, ASSET.spriteFrame)) return node;
  const lit = node.addChild(picture(`${path}@lit`)).setPosition(node.children[0]!.x, node.children[0]!.y);
  lit.needComponent(Sprite).material = 'light';
  lit.addComponent(ZVPointLight).startHour = 18 + (Math.abs(x) % 17) / 17;
  return node;
}

function pave(ground: Node): void {
  const [midX, midY] = [(WEST + EAST) / 2, (SOUTH + NORTH) / 2];
  const [wide, high] = [EAST - WEST, NORTH - SOUTH];
  block(ground, GRASS, midX, midY, wide + 4 * MARGIN, high + 4 * MARGIN, LAYER.ground - 2);
  const layers: [number, number, number][] = [
    [PAVING, HALF + WALK, LAYER.ground - 1],
    [KERB, HALF + 7, LAYER.ground],
    [ASPHALT, HALF, LAYER.ground + 2],
  ];
  for (const [paint, half, layer] of layers) {
    for (const y of ALONG) block(ground, paint, midX, y, wide + 2 * half, 2 * half, layer);
    for (const x of UP) block(ground, paint, x, midY, 2 * half, high + 2 * half, layer);
  }
  const river = SOUTH - HALF - WALK - 150;
  block(ground, BANK, midX, river - 30, wide + 4 * MARGIN, 130, LAYER.ground - 1);
  block(ground, WATER, midX, river - 60 - MARGIN, wide + 4 * MARGIN, 2 * MARGIN, LAYER.ground);
}

/** Rounds the kerbs where two streets meet. */
function roundCorners(ground: Node): void {
  // Reaches a little over the edge, so that no seam shows.
  const reach = HALF + ROUND / 2 - 2;
  for (const x of UP)
    for (const y of ALONG)
      for (const [dx, dy, angle] of [
        [1, 1, 0],
        [-1, 1, 90],
        [-1, -1, 180],
        [1, -1, 270],
      ] as const) {
        if (x + dx < WEST || x + dx > EAST || y + dy < SOUTH || y + dy > NORTH) continue;
        const corner = ground.addChild(picture('game/didi/corner'), LAYER.ground + 3).setPosition(x + dx * reach, y + dy * reach);
        corner.angle = angle;
      }
}

/** Paints the line in the middle of each street, from junction to junction. */
function paint(ground: Node): void {
  const room = HALF + 70;
  for (const y of ALONG) for (const [i, x] of UP.slice(1).entries()) dashes(ground, { x: UP[i]! + room, y }, { x: x - room, y }, 90);
  for (const x of UP) for (const [j, y] of ALONG.slice(1).entries()) dashes(ground, { x, y: ALONG[j]! + room }, { x, y: y - room }, 90);
}

const named = (name: string): string => `map/Building${name}`;
/** Returns the next house to build. Every third one is a named house of the town, as long as there are any left. */
function nextHouse(count: { n: number }): string {
  const n = count.n++;
  const name = n % 3 === 0 ? neighbours[n / 3] : undefined;
  return name ? named(name) : `game/didi/home${1 + (n % HOMES)}`;
}

/** Fills the space between two crossing streets: places where they belong, and other houses in the gaps. */
function fillBlock(ground: Node, left: number, right: number, y: number, count: { n: number }): void {
  const foot = y + HALF + WALK;
  const known = places.filter((place) => place.y === y && place.x > left && place.x < right).sort((a, b) => a.x - b.x);
  const next = () => nextHouse(count);
  let x = left;
  for (const place of [...known, null]) {
    const built = place && house(ground, named(place.house), place.x, foot);
    const until = place && built ? place.x - built.children[0]!.width / 2 - 30 : right;
    while (x < until) {
      const one = house(ground, next(), x, foot);
      const { width } = one.children[0]!;
      if (x + width > until) {
        one.destroy();
        for (; x + 60 < until; x += 96) stand(ground, `map/Tree0${1 + (Math.abs(Math.round(x)) % 9)}`, x + 48, foot + 10, 0.9);
        break;
      }
      one.x = x + width / 2;
      x += width + 24;
    }
    if (place && built) x = place.x + built.children[0]!.width / 2 + 30;
  }
}

/** Puts houses, lamps and trees along the streets. */
function lineStreets(ground: Node, count: { n: number }): void {
  for (const y of ALONG) {
    for (const [i, x] of UP.slice(1).entries()) fillBlock(ground, UP[i]! + EDGE, x - EDGE, y, count);
    for (let x = WEST + 500; x < EAST; x += 560) {
      if (UP.some((up) => Math.abs(up - x) < 260)) continue;
      stand(ground, 'map/Lamp', x, y + HALF + 14);
      const bStreet = UP.some((up) => Math.abs(up - x - 260) < EDGE + 60);
      if (y !== SOUTH && !bStreet) stand(ground, `map/Tree0${1 + (Math.abs(Math.round(x / 560)) % 9)}`, x + 260, y - HALF - WALK - 190, 0.9);
    }
  }
}
/** Builds further rows of houses behind the first one, because drivers see them from the streets that go up. */
function fillBehind(ground: Node, x: number, y: number, until: number, count: { n: number }): void {
  for (const side of [-1, 1] as const)
    for (let up = y + HALF + WALK + BEHIND; up < until - HALF - WALK - 420; up += BEHIND) {
      let from = EDGE;
      for (const _ of [0, 1]) {
        const one = house(ground, nextHouse(count), x, up);
        const { width } = one.children[0]!;
        one.x = x + side * (from + width / 2);
        from += width + 30;
      }
    }
}
/** Plants trees outside the last streets. */
function plantEnds(ground: Node): void {
  for (const x of [WEST - HALF - WALK - 120, EAST + HALF + WALK + 120])
    for (let y = SOUTH - 200; y < NORTH + 400; y += 210) stand(ground, `map/Tree0${1 + ((Math.abs(y / 10) % 9) | 0)}`, x + ((y * 7) % 60), y);
}
/** Parks cars in lay-bys beside the streets. */
function parkCars(ground: Node): void {
  const colors = ['bodyRed', 'bodyYellow', 'bodyGreen', 'bodyPink', 'bodySand'];
  for (const [i, x] of [-6600, -4800, -1900, 300, 1900, 3000, 4800].entries())
    for (const y of ALONG) {
      const bFree = places.every((place) => place.y !== y || Math.abs(place.x - x) > 620);
      if (!bFree) continue;
      const middle = y - HALF - LAY_BY.high / 2;
      block(ground, KERB, x, middle - 3, LAY_BY.wide + 14, LAY_BY.high + 7, LAYER.ground + 1);
      block(ground, ASPHALT, x, middle + 4, LAY_BY.wide, LAY_BY.high + 8, LAYER.ground + 2);
      dashes(ground, { x: x - LAY_BY.wide / 2, y: y - HALF }, { x: x + LAY_BY.wide / 2, y: y - HALF }, 16);
      parked(ground, colors[(i + Math.abs(y) / 3600) % 5]!, x, middle, -90);
      const reach = SPILL - LAY_BY.high / 2 + CAR.width / 2;
      for (const end of [-1, 1]) cutOff(ground, x + (end * CAR.length) / 2, y - HALF - SPILL, reach);
    }
}
function buildUp(ground: Node): void {
  const count = { n: 0 };
  lineStreets(ground, count);
  for (const x of UP) for (const [j, y] of ALONG.slice(0, -1).entries()) fillBehind(ground, x, y, ALONG[j + 1]!, count);
  plantEnds(ground);
  parkCars(ground);
}

/** Puts a slanted wall across a nook, so that no car gets stuck in it. `reach`: half its size. */
function cutOff(ground: Node, x: number, y: number, reach: number): void {
  wall(ground, x, y, reach * Math.SQRT2, reach * Math.SQRT2).angle = 45;
}
/** Puts walls around the blocks between the streets, so that cars stay on the road. */
function wallIn(ground: Node): void {
  const side = HALF + SPILL;
  for (const [i, right] of UP.slice(1).entries())
    for (const [j, top] of ALONG.slice(1).entries()) {
      const [left, low] = [UP[i]!, ALONG[j]!];
      const [width, height] = [right - left - 2 * side, top - low - 2 * side];
      wall(ground, (left + right) / 2, (low + top) / 2, width, height - 2 * FREE);
      wall(ground, (left + right) / 2, (low + top) / 2, width - 2 * FREE, height);
      for (const x of [left + side + FREE, right - side - FREE]) for (const y of [low + side + FREE, top - side - FREE]) cutOff(ground, x, y, FREE);
    }
  for (const x of [WEST - side, EAST + side]) for (const y of [SOUTH - side, NORTH + side]) cutOff(ground, x, y, FREE);
  const thick = 80;
  const [wide, high] = [EAST - WEST + 2 * side + 2 * thick, NORTH - SOUTH + 2 * side];
  for (const end of [-1, 1]) {
    wall(ground, (WEST + EAST) / 2, end > 0 ? NORTH + side + thick / 2 : SOUTH - side - thick / 2, wide, thick);
    wall(ground, end > 0 ? EAST + side + thick / 2 : WEST - side - thick / 2, (SOUTH + NORTH) / 2, thick, high);
  }
}

/** Adds stop lines in the colour of their light, with a lamp beside each. One call serves two entries that face each other. */
function lamps(ground: Node, x: number, y: number, entries: readonly (readonly [dx: number, dy: number])[]): Node {
  const node = ground.addChild(new Node('lamps'), LAYER.flat).setPosition(x, y);
  for (const [name, colour] of [
    ['greenLight', LIGHTS.green],
    ['greenDark', LIGHTS.dark],
    ['redLight', LIGHTS.red],
  ] as const) {
    const state = node.addChild(new Node(name));
    for (const [dx, dy] of entries) {
      const bAcross = dy === 0;
      // Only on the right half of the street, where cars drive.
      const line = picture('2d/ui/_common/singleColor', { width: bAcross ? 16 : HALF - 8, height: bAcross ? HALF - 8 : 16 }, 'sliced');
      line.color = colour;
      line.needComponent(Sprite).material = 'light';
      state.addChild(line).setPosition(dx - (Math.sign(dy) * HALF) / 2, dy + (Math.sign(dx) * HALF) / 2);
      const head = state.addChild(picture(`game/didi/${name}`)).setPosition(dx - Math.sign(dy) * (HALF + 30), dy + Math.sign(dx) * (HALF + 30));
      head.needComponent(Sprite).material = 'light';
    }
  }
  return node;
}
function junction(ground: Node, x: number, y: number, addFine: (gold: number) => void): trafficLight {
  const at = STOP_LINE;
  const below = y > SOUTH;
  const above = y < NORTH;
  const vertical = [...(below ? [[0, -at] as const] : []), ...(above ? [[0, at] as const] : [])];
  const light = ground.addChild(new Node('junction')).setPosition(x, y).addComponent(trafficLight);
  Object.assign(light, {
    addFine,
    trafficLight1: lamps(ground, x, y, vertical),
    trafficLight2: lamps(ground, x, y, [
      [at, 0],
      [-at, 0],
    ]),
    colliders: {
      ...(below && { 1: zone(ground, x, y - at, 2 * HALF, 14) }),
      2: zone(ground, x + at, y, 14, 2 * HALF),
      ...(above && { 3: zone(ground, x, y + at, 2 * HALF, 14) }),
      4: zone(ground, x - at, y, 14, 2 * HALF),
    },
    outCollider: zone(ground, x, y, 2 * at + 80, 2 * at + 80),
  });
  return light;
}

/** People who look at cars. */
const strollers = 'p8 p14 NPCSinger p11 NPCBaozi p3 MilkTeaShop p16 p10 ExpressChief p15 waiter p6 farmhand8 p21 p12'.split(' ');
function stroller(street: Node, i: number, { x, y }: StreetPlace): void {
  const node = person(street, strollers[i % strollers.length]!, x - 200 + ((i * 97) % 120), y + HALF + 48, 0.4);
  if (i % 2) node.scaleX = -0.4;
  // Behind customers and their speech bubbles.
  node.zIndex = -1;
}

/** A speech bubble over a place, which the player can tap. */
function tip(ground: Node, name: string, { x, y }: StreetPlace, which: string, says: string): Node {
  const bubble = speech(row([icon(which, 30), say(says, 'name')], { gap: 8 }));
  bubble.name = name;
  shine(bubble);
  bubble.setContentSize(190, 96).setAnchorPoint(0.5, 0);
  return ground.addChild(bubble, 20_000).setPosition(x, y + HALF + 10);
}

function buildPlaces(root: Node, street: Node, mood: () => ShiftMood): Omit<Streets, 'ground' | 'lights'> {
  const structure = root.addChild(new Node('structure'));
  const npcPoints = root.addChild(new Node('npcPoints'));
  const bays = new Map<string, Node>();
  const areas = new Map<string, BoxCollider>();
  for (const [i, place] of places.entries()) {
    const { name, x, y } = place;
    stroller(root, i, place);
    structure.addChild(new Node(name)).setPosition(x, y);
    npcPoints.addChild(new Node(name)).setPosition(x + 70, y + HALF + 42);
    const area = zone(street, x, y, BAY, 2 * HALF);
    area.node.name = name;
    areas.set(name, area);
    street.addChild(picture('game/didi/bay'), LAYER.flat).setPosition(x, y);
    const bay = street.addChild(picture('game/didi/bayWanted'), LAYER.flat).setPosition(x, y);
    shine(bay);
    bays.set(name, bay);
    stand(street, 'game/didi/parkingSign', x - BAY / 2 + 30, y + HALF + 20);
  }
  const parking = street.addChild(new Node('parking')).addComponent(didiParkingPoint);
  const where = (name: string) => places.find((place) => place.name === name)!;
  Object.assign(parking, {
    mood,
    checkColliders: [...areas.values()],
    carRentCollider: zone(street, where(CAR_RENT).x, where(CAR_RENT).y, BAY, 2 * HALF),
    gasStationCollider: zone(street, where(GAS_STATION).x, where(GAS_STATION).y, BAY, 2 * HALF),
    carRentTipNode: tip(root, 'carRentTip', where(CAR_RENT), 'key', '还车'),
    gasStationTipNode: tip(root, 'gasStationTip', where(GAS_STATION), 'fuel-pump', '加油'),
  });
  return { structure, npcPoints, bays };
}

/** Builds 永兴 for drivers: three streets along the river, four that join them, and sixteen places to stop. */
export function buildStreets(root: Node, addFine: (gold: number) => void, mood: () => ShiftMood): Streets {
  const [left, low] = [WEST - MARGIN, SOUTH - MARGIN];
  const ground = root.addChild(new Node('streets').setContentSize(EAST - WEST + 2 * MARGIN, NORTH - SOUTH + 2 * MARGIN));
  ground.setAnchorPoint(-left / ground.width, -low / ground.height);
  ground.addComponent(ZV2DLight);
  // A layer of its own, because most of the town is always out of sight.
  const street = new Node('street');
  street.isLayer = true;
  ground.addChild(street, LAYER.ground);
  pave(street);
  roundCorners(street);
  paint(street);
  buildUp(street);
  wallIn(street);
  // The street along the river has no lights, so that it is the fast way.
  const lights = UP.slice(1, -1).flatMap((x) => ALONG.slice(1).map((y) => junction(street, x, y, addFine)));
  return { ground, lights, ...buildPlaces(ground, street, mood) };
}
