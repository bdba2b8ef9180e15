export const root: string;
type Program = [title: string, program: string, args?: string[], env?: Record<string, string>];
export function attempt(...what: Program): Promise<boolean>;
export function run(...what: Program): Promise<void>;
export function giveUp(words: string): never;
export function prepare(): Promise<void>;
export function findChromium(): string | undefined;
