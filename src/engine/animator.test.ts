/*
 * Runs clips and a particle effect frame by frame in the real engine, and checks the nodes, the
 * order of events and the removal of a node. Both tests hang their nodes on the canvas of one
 * engine, started once. They move time on with `run`, so the checks depend on counted frames.
 */
import { beforeAll, expect, it } from 'vitest';
import type { AnimationClip } from './animationClip';
import { Animator, CLIP_EVENT } from './animator';
import { engine } from './engine';
import { Node } from './node';
import type { ParticleData } from './particleData';
import { ParticleSystem } from './particleSystem';

beforeAll(() => engine.start());

const run = (seconds: number) => {
  // `run(0.25)` makes 5 frames of 0.05 seconds.
  for (let i = 0; i < seconds * 20; i++) engine.frame(0.05);
};

const slide: AnimationClip = {
  duration: 0.5,
  nodes: {
    'body/lid': {
      x: [
        [0, 10, 'linear'],
        [0.5, 20],
      ],
    },
  },
};

it("an animator reports each event of a clip, and ends a clip that doesn't exist", () => {
  const node = engine.canvas.addChild(new Node());
  const lid = node.addChild(new Node('body')).addChild(new Node('lid'));
  const animator = node.addComponent(Animator).add('slide', slide).add('turn', { duration: 0.2, loop: true });
  const said: string[] = [];
  for (const event of Object.values(CLIP_EVENT)) animator.events.on(event, (name: string) => said.push(`${event} ${name}`));
  animator.play();
  // `play` shows time 0 itself, so the first key counts before a frame has run.
  expect(lid.x).toBe(10);
  run(0.25);
  expect(lid.x).toBeCloseTo(15);
  animator.pause();
  run(1);
  animator.resume();
  run(0.5);
  expect([lid.x, animator.playing]).toEqual([20, '']);
  animator.play('turn');
  run(0.4);
  // Two rounds of 0.2 seconds have ended. `play` stops the looping clip first, and gives the
  // unknown name a clip of 0 seconds.
  animator.play('nothing');
  run(0.1);
  expect(said).toEqual([
    'play slide',
    'pause slide',
    'resume slide',
    'lastframe slide',
    'finished slide',
    'play turn',
    'lastframe turn',
    'lastframe turn',
    'stop turn',
    'play nothing',
    'lastframe nothing',
    'finished nothing',
  ]);
});

const sparks: ParticleData = {
  pictures: ['spark'],
  duration: 0.1,
  rate: 0,
  burst: 8,
  life: [0.3, 0.6],
  angle: [0, 360],
  speed: 50,
  size: [1, 0],
  alpha: [1, 0],
};

it('an effect that plays once removes its node after the last spark, unless it was restarted before', () => {
  const node = engine.canvas.addChild(new Node());
  const system = node.addComponent(ParticleSystem);
  system.autoRemoveOnFinish = true;
  system.use(sparks);
  // Shorter than the shortest life, 0.3 seconds.
  run(0.25);
  expect(node.isValid).toBe(true);
  system.restart();
  run(0.3);
  expect(node.isValid).toBe(true);
  // 0.8 seconds after the restart, more than duration and longest life together: 0.1 + 0.6.
  run(0.5);
  expect(node.isValid).toBe(false);
});
