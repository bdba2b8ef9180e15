/*
 * Builds a looping fight under one new node and returns that node. Parts are added from back to
 * front: smoke, arms and legs, the rear cloud, both fighters, then the front cloud. Each moving
 * part gets its own endless tween, and their differing durations keep the scene from pulsing as
 * one.
 */
import { ANIM_NODE_DB_ID } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { picture } from '@/kit/build';
import { Figure } from '@/kit/figure';
import { game } from '@/zvframework/game';
import { at } from './place';

/** Arms and legs that come out of the cloud: place, angle, and how they wave. */
const LIMBS = [
  { x: -150, y: 78, angle: 40, swing: 14, seconds: 0.24 },
  { x: 152, y: 84, angle: -38, swing: 16, seconds: 0.2 },
  { x: -206, y: 2, angle: 78, swing: 12, seconds: 0.28 },
  { x: 206, y: 8, angle: -76, swing: 14, seconds: 0.22 },
] as const;
const LEGS = [
  { which: 'legRed', x: -178, y: -66, angle: 112, swing: 10, seconds: 0.3 },
  { which: 'legDark', x: 182, y: -66, angle: -104, swing: 12, seconds: 0.26 },
] as const;
const SIZE = 0.62;

/**
 * Starts at one end of the swing, so each loop begins where the last one ended: angle 40 with
 * swing 14 goes 26, 54, 26.
 */
const wave = (limb: Node, angle: number, swing: number, seconds: number): void => {
  limb.angle = angle - swing;
  tween(limb)
    .to(seconds, { angle: angle + swing })
    .to(seconds, { angle: angle - swing })
    .repeat()
    .start();
};

/** Draws a cloud in which two people fight. `holds`: pictures of arms in `game/scuffle`, named after what the hand holds. */
export function scuffle(parent: Node, x: number, y: number, who: readonly [string, string], holds: readonly string[]): Node {
  const cloud = at(parent, x, y, 100);
  const dust = game.mgrPool.get('animNode', ANIM_NODE_DB_ID.kQuor_fightsmoke01);
  // The pool may return nothing, and the fight is then shown without smoke.
  if (dust) cloud.addChild(dust).setPosition(0, -40).scale = 1.6;
  // The pictures are reused in turn: with two, limbs 0 and 2 get the first, 1 and 3 the second.
  // `holds` needs at least one entry.
  for (const [i, { angle, swing, seconds, ...place }] of LIMBS.entries())
    wave(cloud.addChild(picture(`game/scuffle/${holds[i % holds.length]}`)).setPosition(place.x, place.y), angle, swing, seconds);
  for (const { which, angle, swing, seconds, ...place } of LEGS)
    wave(cloud.addChild(picture(`game/scuffle/${which}`)).setPosition(place.x, place.y), angle, swing, seconds);
  const back = cloud.addChild(picture('game/scuffle/cloudBack'));
  for (const [i, id] of who.entries()) {
    const side = i === 0 ? -1 : 1;
    const head = at(cloud, side * 62, -112);
    // The tween tilts and moves the outer node, while size and mirroring stay on this inner one.
    const body = at(head, 0, 0);
    body.scaleX = side * SIZE;
    body.scaleY = SIZE;
    body.addComponent(Figure).show(id, 'angry');
    // One loop takes 0.56 seconds for the first fighter and 0.64 for the second, so they drift out
    // of step.
    tween(head)
      .to(0.3 + i * 0.08, { y: -92, angle: side * 6 })
      .to(0.26, { y: -116, angle: side * -5 })
      .repeat()
      .start();
  }
  const front = cloud.addChild(picture('game/scuffle/cloudFront')).setPosition(0, -64);
  for (const [puff, seconds] of [
    [back, 0.32],
    [front, 0.24],
  ] as const)
    tween(puff).to(seconds, { scaleX: 1.04, scaleY: 0.97 }).to(seconds, { scaleX: 0.98, scaleY: 1.03 }).repeat().start();
  return cloud;
}
