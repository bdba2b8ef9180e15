/** Travels to the host and back, so that each answer knows its start and features find their own fields again. */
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
