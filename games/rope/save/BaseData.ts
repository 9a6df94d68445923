/** What a record holds: plain values, and lists of them. */
export class BaseData {}
