/*
 * Runs sounds against a clock that the test moves by hand, first without a speaker and then with
 * one that writes down each call. The ends come from the sources' own waits, so the written calls
 * and the finished names can be checked apart.
 */
import { expect, it } from 'vitest';
import { ASSET, Asset } from '../assets';
import { Node } from '../node';
import { NodePlatform } from '../platform/nodePlatform';
import { usePlatform } from '../platform/platform';
import type { AudioClip } from './audioClip';
import { AudioSource, useSpeaker } from './audioSource';

const clip = new Asset<AudioClip>('sound/bell', ASSET.audio, { bytes: new Uint8Array(), seconds: 2, loops: false });

it('sounds end on time without a speaker, and a loop becomes audible when a speaker is set', () => {
  const machine = new NodePlatform();
  usePlatform(machine);
  const heard: string[] = [];
  const ends: string[] = [];
  const source = (name: string, loop: boolean) => {
    const made = new Node(name).addComponent(AudioSource);
    Object.assign(made, { clip, loop, onFinished: () => ends.push(name) });
    made.play();
    return made;
  };
  const [bell, song] = [source('bell', false), source('song', true)];
  source('cut off', false).stop();
  machine.pass(1999);
  expect([ends, bell.isPlaying]).toEqual([[], true]);
  // Starting anew drops the first wait: the bell now ends at 1999 + 2000 = 3999 ms, one past the
  // next step.
  bell.play();
  machine.pass(1999);
  useSpeaker((_clip, loop, volume) => {
    heard.push(`${loop ? 'loop' : 'once'} ${volume}`);
    return { setVolume: (changed) => heard.push(`volume ${changed}`), setRate: (rate) => heard.push(`rate ${rate}`), stop: () => heard.push('stop') };
  });
  // The bell is still playing but stays unheard, because a new speaker takes up only running
  // loops.
  expect(heard).toEqual(['loop 1']);
  machine.pass(1);
  expect({ ends, bellPlays: bell.isPlaying, songPlays: song.isPlaying }).toEqual({ ends: ['bell'], bellPlays: false, songPlays: true });
  song.volume = 0.5;
  song.node.destroy();
  expect(heard).toEqual(['loop 1', 'volume 0.5', 'stop']);
  machine.pass(5000);
  expect(ends).toEqual(['bell']);
  useSpeaker(null);
});
