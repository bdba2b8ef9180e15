import type { Value } from './syntax';

/** Returns the value of a term in a condition. `params`: the texts between its brackets. */
export type Term = (...params: string[]) => Value;
/** The terms of a feature by name, exported from its `terms.ts`. */
export type Terms = Record<string, Term>;

interface Key {
  key: string | undefined;
  params: string[];
}

/** Knows the words that conditions in tables may use. */
export class EXPRESSION {
  private static readonly terms = new Map<string, Term>();
  private static readonly _keys_ = new Map<string, Key>();

  static addTerms(terms: Terms): void {
    for (const [name, term] of Object.entries(terms)) {
      if (EXPRESSION.terms.has(name)) throw new Error(`the condition term ${name} stands in two files`);
      EXPRESSION.terms.set(name, term);
    }
  }

  /** Returns whether a word is known. Used by the checks of the tables, because a misspelt word would silently never hold. */
  static isKnown(identifier: string): boolean {
    return EXPRESSION.terms.has(EXPRESSION._analysicKey(identifier).key ?? '');
  }

  static getAttriValueById(identifier: string): Value {
    return EXPRESSION.word(identifier)();
  }
  /** Returns a function that reads the current value of a word. The term is looked up at the first call, because its feature may still be loading. */
  static word(identifier: string): () => Value {
    const { key = '', params } = EXPRESSION._analysicKey(identifier);
    let term: Term | undefined;
    return () => {
      term ??= EXPRESSION.terms.get(key);
      return term?.(...params);
    };
  }

  /** Splits `NAME`, `NAME()` or `NAME(p1,p2)` into name and parameters. */
  static _analysicKey(identifier: string): Key {
    let parsed = EXPRESSION._keys_.get(identifier);
    if (!parsed) {
      const [, name, params] = /^(\w+)\((\w+(?:,\w+)*)\)$/.exec(identifier) ?? [];
      if (!identifier.includes('(')) parsed = { key: identifier, params: [] };
      else if (identifier.includes('()')) parsed = { key: identifier.replace('()', ''), params: [] };
      else parsed = { key: name, params: params?.split(',') ?? [] };
      EXPRESSION._keys_.set(identifier, parsed);
    }
    return parsed;
  }
}
