import type { Key } from './curve';

export interface BoneTrack {
  /** Added to the bone's own place. Scales are multiplied with it. */
  rotate?: Key[];
  x?: Key[];
  y?: Key[];
  scaleX?: Key[];
  scaleY?: Key[];
}
export interface SkeletonAnimation {
  /** Seconds of one round. */
  duration: number;
  bones: Record<string, BoneTrack>;
  /** Pictures that a slot shows, each from its `time` on; '' shows nothing. */
  slots?: Record<string, [time: number, attachment: string][]>;
  /** Opacity of a slot, 0–1. */
  alpha?: Record<string, Key[]>;
  /** All slots in their drawing order from a time on, back to front. */
  order?: [time: number, slots: string[]][];
}
export interface Attachment {
  /** Path of the picture. `{skin}` stands for the entry of `skins` for the present skin, or else for the skin's own name. */
  picture: string;
  /** Place of the picture's middle in the bone's space. */
  x: number;
  y: number;
  rotation?: number;
  /** Design size. The picture may have more pixels. */
  width: number;
  height: number;
  /** 0xrrggbb, multiplied with the picture. */
  color?: number;
}
/** Bones, parents first. y grows upward, angles are degrees counter-clockwise. */
export interface SkeletonData {
  bones: { name: string; parent?: string; x: number; y: number; rotation?: number; scaleX?: number; scaleY?: number }[];
  /** In drawing order, back to front. */
  slots: { name: string; bone: string; attachment: string }[];
  attachments: Record<string, Record<string, Attachment>>;
  animations: Record<string, SkeletonAnimation>;
  /** Height from foot to crown, for titles above heads. */
  height: number;
  skins?: Record<string, string>;
  /** Other names under which bones and slots are known. */
  aliases?: Record<string, string>;
}
/** The looks of a figure that is built and moves like another one. */
export interface SkeletonLook extends Partial<SkeletonData> {
  /** Path of the figure whose bones and animations this one shares. */
  rig: string;
}
