/*
 * Drives the running engine frame by frame and checks what nodes, bodies and colliders do in it.
 * Small helpers build nodes with a collider, or with a body and a collider, and `run` then moves
 * time on in frames of 1/60 second. Simulated bodies are judged by where their nodes end up, while
 * contacts and overlaps are judged by the order of the strings that listeners collect. The tests
 * share one engine and its canvas, so the canvas is emptied before each of them.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { Component } from '../component';
import { engine } from '../engine';
import type { Point } from '../geometry';
import { Node } from '../node';
import { tween } from '../tween';
import { BoxCollider, CircleCollider, type Collider, PolygonCollider } from './collider';
import { physics } from './physics';
import { RigidBody } from './rigidBody';

beforeAll(() => engine.start());
beforeEach(() => {
  engine.canvas.removeAllChildren();
  engine.frame(0);
});

/**
 * Rounds to whole frames, so passes can be counted: `run(0.05)` is exactly 3 frames, and
 * `run(0.1)` is 6.
 */
const run = (seconds: number) => {
  for (let i = 0; i < Math.round(seconds * 60); i++) engine.frame(1 / 60);
};
const add = (name: string, x: number, y: number, parent: Node = engine.canvas): Node => parent.addChild(new Node(name)).setPosition(x, y);
/**
 * Size and solidity are set while the collider is off, so that it is switched on with its final
 * values.
 */
const box = (node: Node, width: number, height: number, solid = true): BoxCollider => {
  const collider = node.addComponent(BoxCollider);
  collider.enabled = false;
  Object.assign(collider, { size: { width, height }, solid });
  collider.enabled = true;
  return collider;
};
const ball = (node: Node, radius: number): RigidBody => {
  const body = node.addComponent(RigidBody);
  const collider = node.addComponent(CircleCollider);
  collider.enabled = false;
  Object.assign(collider, { radius, solid: true });
  collider.enabled = true;
  return body;
};

// The wall's left face is at 1000 - 20 = 980, so a ball of radius 20 must stop near 960. At 2500
// units per second a step covers about 42 units, more than the wall's 40, so a body that only
// tested its end positions could jump across.
it.each([300, 2500])('a body at %i units per second is stopped by a wall, and stands still when its speed is 0', (speed) => {
  box(add('wall', 1000, 0), 40, 400);
  const role = add('role', 0, 0);
  const body = ball(role, 20);
  body.linearVelocity = { x: speed, y: 0 };
  run(0.1);
  expect(role.x).toBeCloseTo(speed * 0.1, 0);
  run(4);
  expect(role.x).toBeGreaterThan(955);
  expect(role.x).toBeLessThan(962);
  body.linearVelocity = { x: -speed, y: 0 };
  run(0.1);
  body.linearVelocity = { x: 0, y: 0 };
  const { x } = role;
  run(1);
  // Exact equality on purpose: a body without speed must not make its node drift, not even by
  // rounding.
  expect(role.x).toBe(x);
});

// Unlike in `box`, the collider is already live here when it becomes solid. The ball should stop
// near 100 - 20 - 20 = 60; unhindered it would reach 300. The car later stands where the wall was,
// clear of the ball, so any call it gets would come from a leftover of the wall.
it('a wall that becomes solid in the scene stops bodies, and leaves nothing behind when it is destroyed', () => {
  const stage = add('stage', 0, 0);
  Object.assign(add('wall', 100, 0, stage).addComponent(BoxCollider), { solid: true, size: { width: 40, height: 400 } });
  const role = add('role', 0, 0);
  ball(role, 20).linearVelocity = { x: 300, y: 0 };
  run(1);
  expect(role.x).toBeLessThan(65);
  stage.destroy();
  const met: string[] = [];
  box(add('car', 100, 0), 10, 10, false).onCollisionEnter = (other) => met.push(other.node.name);
  run(0.1);
  expect(met).toEqual([]);
});

it('a node with a body can be moved by hand, by a tween and with its parent, mirrored and scaled', () => {
  const stage = add('stage', 50, 0);
  stage.scaleX = -2;
  const role = add('role', 10, 5, stage);
  const body = ball(role, 10);
  run(0.1);
  role.x = 30;
  run(0.1);
  tween(role).to(0.2, { y: 40 }).start();
  run(0.4);
  expect([role.x, role.y]).toEqual([expect.closeTo(30), expect.closeTo(40)]);
  // Speed counts in the space of the ground, not of the parent. 100 units there are -50 in a
  // parent scaled by -2, so x goes from 30 to -20.
  body.linearVelocity = { x: 100, y: 0 };
  run(1);
  expect(role.x).toBeCloseTo(-20);
  stage.x += 500;
  body.linearVelocity = { x: 0, y: 0 };
  run(0.2);
  expect(role.x).toBeCloseTo(-20);
});

it('both sides are told where they met, and that the contact ends when one is disabled or destroyed', () => {
  const said: string[] = [];
  class Ears extends Component {
    onBeginContact(contact: { point: Point }, self: Collider, other: Collider): void {
      said.push(`${self.node.name} meets ${other.node.name} at ${Math.round(contact.point.x - engine.width / 2)}`);
      if (self.node.name === 'bullet') self.node.destroy();
    }
    onEndContact(_contact: object, self: Collider, other: Collider): void {
      said.push(`${self.node.name} leaves ${other.node.name}`);
    }
  }
  const [car, bullet] = [add('car', 0, 0), add('bullet', -200, 0)];
  for (const node of [car, bullet]) {
    node.addComponent(Ears);
    ball(node, 20);
  }
  // Moved by hand into an overlap: with radii of 20 the circles share the stretch from -20 to -10,
  // which is why the expected point may be either end or the middle.
  bullet.x = -30;
  run(0.1);
  // There is no "bullet leaves car": the bullet destroys itself in its own listener, and a
  // destroyed node has no components left to call.
  expect(said).toEqual([expect.stringMatching(/^car meets bullet at -(15|20|10)$/), expect.stringMatching(/^bullet meets car/), 'car leaves bullet']);
  said.length = 0;
  const wall = add('wall', 30, 0);
  wall.addComponent(Ears);
  box(wall, 40, 40);
  run(0.05);
  wall.active = false;
  run(0.05);
  expect(said.filter((line) => line.includes('leaves')).sort()).toEqual(['car leaves wall', 'wall leaves car']);
  run(1);
});

it('a collider can take a new width, and a body a new type, while they are in use', () => {
  const wall = add('wall', 200, 0);
  const collider = box(wall, 20, 100);
  const role = add('role', 0, 0);
  const body = ball(role, 10);
  const push = (x: number) => {
    role.setPosition(x, 0);
    body.linearVelocity = { x: 300, y: 0 };
    run(1);
    // Rounding to tens hides the small gap or overlap that the simulation leaves at a contact. The
    // wall's face is at 190, then at 150, which gives 180 and 140 for a ball of radius 10.
    return Math.round(role.x / 10) * 10;
  };
  expect(push(0)).toBe(180);
  collider.size = { width: 100, height: 100 };
  // A body's fixtures are rebuilt only when its piece is stale or its node's form changes, so a
  // new size has to be announced.
  collider.apply();
  expect(push(0)).toBe(140);
  body.type = 'static';
  expect(push(0)).toBe(0);
  body.type = 'dynamic';
  expect(push(0)).toBe(140);
});

it('a ray finds the nearest wall wherever the camera is, and nothing if it has no length', () => {
  const ground = add('ground', 0, 0);
  ground.isGround = true;
  const [own, near] = [add('own', 0, 0, ground), add('near', 100, 0, ground)];
  for (const node of [own, near, add('far', 200, 0, ground)]) box(node, 20, 20);
  run(0.05);
  ground.setPosition(-300, 40);
  ground.scale = 0.5;
  const from = own.toWorld();
  // The ray starts inside `own`, which the filter leaves out. It also crosses `far`, so the
  // nearest hit has to win: the face of `near` at 100 - 10 = 90, measured on the ground although
  // that was shifted and halved.
  const hit = physics.rayCast(from, ground.toWorld({ x: 300, y: 0 }), own, ({ node }) => node !== own);
  expect(hit?.collider.node.name).toBe('near');
  expect(ground.toLocal(hit!.point).x).toBeCloseTo(90, 0);
  expect(physics.rayCast(from, from, own)).toBeNull();
});

it('a hundred balls fall onto pegs the same way twice, and come to rest', () => {
  const drop = () => {
    const stage = add('stage', 0, 0);
    for (let i = 0; i < 84; i++) box(add('peg', ((i % 12) - 6) * 60 + (Math.floor(i / 12) % 2) * 30, Math.floor(i / 12) * 60 - 200, stage), 10, 10);
    for (const [x, y, width, height] of [
      [0, -300, 900, 40],
      [-440, 200, 20, 1000],
      [440, 200, 20, 1000],
    ] as const)
      box(add('wall', x, y, stage), width, height);
    const balls = Array.from({ length: 100 }, (_, i) => {
      // No two balls overlap at the start: within a row they are at least 48 units apart, rows are
      // 30 apart, and the largest diameter is 22.
      const node = add('ball', ((i * 37) % 80) * 8 - 320, 260 + Math.floor(i / 10) * 30, stage);
      const body = ball(node, 8 + (i % 4));
      Object.assign(body, { fixedRotation: false, gravityScale: 2, linearDamping: 0.2, angularDamping: 0.5 });
      node.getComponent(CircleCollider)!.restitution = 0.4;
      return { node, body };
    });
    run(40);
    expect(balls.some(({ node }) => node.angle !== 0)).toBe(true);
    const places = balls.map(({ node }) => [node.x, node.y, node.angle]);
    const speed = Math.max(...balls.map(({ body }) => Math.hypot(body.linearVelocity.x, body.linearVelocity.y)));
    stage.destroy();
    return { places, speed };
  };
  const first = drop();
  expect(first.speed).toBeLessThan(3);
  expect(first.places.every(([, y]) => y! > -300)).toBe(true);
  // Compared without tolerance, since equal steps from an equal start must give identical numbers.
  // `drop` destroys its stage so that the second run doesn't meet the first one's balls.
  expect(drop().places).toEqual(first.places);
});

const colliderAt = (name: string, x: number, points: Point[]): PolygonCollider => {
  const collider = add(name, x, 0).addComponent(PolygonCollider);
  collider.points = points;
  return collider;
};
/** An outline that is open to the right. */
const hook = [
  { x: -50, y: -50 },
  { x: 50, y: -50 },
  { x: 50, y: -30 },
  { x: -30, y: -30 },
  { x: -30, y: 30 },
  { x: 50, y: 30 },
  { x: 50, y: 50 },
  { x: -50, y: 50 },
];

it("colliders that aren't solid report each pass in which they overlap, even if a listener removes one", () => {
  const sector = colliderAt('sector', 0, hook);
  const pointer = colliderAt('pointer', 10, [
    { x: -5, y: -5 },
    { x: 5, y: -5 },
    { x: 0, y: 5 },
  ]);
  const said: string[] = [];
  // Handlers can sit on the collider itself, because `tell` calls all components of the node and
  // the collider is one of them.
  sector.onCollisionEnter = ({ node }) => said.push(`enter ${node.name}`);
  sector.onCollisionStay = ({ node }) => said.push(`stay ${node.name}`);
  sector.onCollisionExit = ({ node }) => said.push(`exit ${node.name}`);
  run(0.05);
  // The pointer lies in the opening of the hook.
  expect(said).toEqual([]);
  pointer.node.x = 40;
  // Half a turn brings the hook's closed side to x 30 to 50, right over the pointer at 35 to 45.
  sector.node.angle = 180;
  run(0.05);
  expect(said).toEqual(['enter pointer', 'stay pointer', 'stay pointer']);
  // Off and on again between two passes still counts as an end: removal queues the exit, and the
  // next pass reports it before the new enter.
  pointer.node.active = false;
  pointer.node.active = true;
  run(1 / 60);
  expect(said.slice(3)).toEqual(['exit pointer', 'enter pointer']);
  // The sector is told first, as its box starts further left, so its "stay" is heard before the
  // pointer goes. The exit follows in the next pass.
  pointer.onCollisionStay = () => pointer.node.destroy();
  run(0.05);
  expect(said.slice(5)).toEqual(['stay pointer', 'exit pointer']);
  expect([sector.containsPoint(sector.node.toWorld()), sector.containsPoint(sector.node.toWorld({ x: -40, y: 0 }))]).toEqual([false, true]);
});

it('a collider that stands still meets a neighbour that grows', () => {
  const [one, other] = [box(add('one', 0, 0), 20, 20, false), box(add('other', 50, 0), 20, 20, false)];
  const said: string[] = [];
  one.onCollisionEnter = () => said.push('enter');
  one.onCollisionExit = () => said.push('exit');
  const told = (change: () => void) => {
    change();
    run(0.05);
    return said.splice(0);
  };
  run(0.05);
  // `one` spans -10 to 10. A width of 90 makes `other` span 5 to 95, and the offset then shifts it
  // to 65 to 155. `one` never changes, so the pair must be tested again because of its neighbour
  // alone.
  expect([told(() => (other.size.width = 90)), told(() => (other.offset.x = 60))]).toEqual([['enter'], ['exit']]);
});

it('a body passes over to the actor that takes in its node, together with its collider', () => {
  const [actor, picture] = [add('actor', 0, 0), new Node('picture')];
  const { type } = Object.assign(ball(picture, 20), { type: 'kinematic' });
  // The hook is called by hand before the picture gets its new parent. Afterwards the actor must
  // own both components and move, while the picture keeps x = 0 within it.
  for (const part of picture.getComponents(Component)) part.onTakenIn?.(actor);
  actor.addChild(picture);
  actor.getComponent(RigidBody)!.linearVelocity = { x: 60, y: 0 };
  run(1);
  expect({ type: actor.getComponent(RigidBody)!.type, actorX: Math.round(actor.x), pictureX: picture.x }).toEqual({ type, actorX: 60, pictureX: 0 });
  expect([actor, picture].map((node) => node.getComponents(Component).length)).toEqual([2, 0]);
});
