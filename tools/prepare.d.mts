export const root: string;
export function run(title: string, program: string, args?: string[], env?: Record<string, string>): Promise<void>;
export function giveUp(words: string): never;
export function prepare(): Promise<void>;
export function findChromium(): string | undefined;
