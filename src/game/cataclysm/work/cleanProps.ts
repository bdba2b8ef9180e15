/** What mud lets go of: rows of `clean_street_prop_db`. */
export const clean_prop = { supplement: 116_111_901, cleanDouble: 116_111_902 } as const;
