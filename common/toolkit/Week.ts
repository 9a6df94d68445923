/** What the days of signing in give. Their boxes have room for seven; then the days begin anew. */
export type Week<Gift> = readonly [Gift, Gift, Gift, Gift, Gift, Gift, Gift];
