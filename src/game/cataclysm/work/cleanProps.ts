/** Props that washed mud may leave: ids in `clean_street_prop_db`. */
export const clean_prop = { supplement: 116_111_901, cleanDouble: 116_111_902 } as const;
