/** Sent to the host with a video, and back with its result: the event that asked for it, and fields of that feature. */
export interface AdUserData extends Record<string, unknown> {
  adEventId: string;
}

export function readUserData<T extends AdUserData>(text: unknown): T {
  try {
    const data: unknown = typeof text === 'string' ? JSON.parse(text || '{}') : text;
    return { adEventId: '', ...(data as object) } as T;
  } catch {
    return { adEventId: '' } as T;
  }
}
