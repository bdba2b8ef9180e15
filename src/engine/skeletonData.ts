/** A value over time: seconds, then the value. Between two keys it moves evenly, or softly where the animation says so. */
export type Key = [time: number, value: number];
export interface BoneTrack {
  /** Added to the bone's own set-up. */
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
  /** What a slot shows from a time on; an empty name shows nothing. */
  slots?: Record<string, [time: number, attachment: string][]>;
  events?: [time: number, name: string][];
}
export interface Attachment {
  /** The picture; `{skin}` stands for the skin's name. */
  picture: string;
  /** Place of the picture's middle in the bone's space. */
  x: number;
  y: number;
  rotation?: number;
  /** Design size; the picture may be drawn finer. */
  width: number;
  height: number;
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
}
