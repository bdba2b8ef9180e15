import type { Value } from './syntax';

/** What a term of the condition language answers. Parameters are the texts between its brackets. */
export type Term = (...params: string[]) => Value;
/** The terms of a feature, by their names; a feature exports them from its `terms.ts`. */
export type Terms = Record<string, Term>;

/** Knows the words that conditions in tables may use. */
export class EXPRESSION {
  private static readonly terms = new Map<string, Term>();
  private static readonly words = new Map<string, () => Value>();

  static addTerms(terms: Terms): void {
    for (const [name, term] of Object.entries(terms)) {
      if (EXPRESSION.terms.has(name)) throw new Error(`the condition term ${name} stands in two files`);
      EXPRESSION.terms.set(name, term);
    }
  }

  /** For the checks of the tables: a misspelt word would silently never hold. */
  static isKnown(identifier: string): boolean {
    return EXPRESSION.terms.has(EXPRESSION.takeApart(identifier)[0] ?? '');
  }

  /** Takes a word apart once, for whoever asks again and again what it comes to. Its feature may still be on its way. */
  static word(identifier: string): () => Value {
    let word = EXPRESSION.words.get(identifier);
    if (!word) {
      const [name = '', ...params] = EXPRESSION.takeApart(identifier);
      let term: Term | undefined;
      word = () => {
        term ??= EXPRESSION.terms.get(name);
        return term?.(...params);
      };
      EXPRESSION.words.set(identifier, word);
    }
    return word;
  }

  /** NAME, NAME() or NAME(p1,p2) */
  private static takeApart(identifier: string): string[] {
    if (!identifier.includes('(')) return [identifier];
    if (identifier.includes('()')) return [identifier.replace('()', '')];
    const [, name, params] = /^(\w+)\((\w+(?:,\w+)*)\)$/.exec(identifier) ?? [];
    return name ? [name, ...params!.split(',')] : [];
  }
}
