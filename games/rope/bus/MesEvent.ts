/** An event of the game. At run time it is a text that no other event has; `Heard` is what listeners are told. */
export type MesEvent<Heard extends unknown[] = []> = string & { readonly heard?: Heard };

/** One thing is posted as it is, several as a list. A list that is one thing itself stands in a list. */
export type Payload<Heard extends unknown[]> = Heard extends []
  ? []
  : [] extends Heard
    ? [payload?: Told<Required<Heard>>]
    : [payload: Told<Heard>];

type Told<Heard extends unknown[]> = Heard extends [infer Only]
  ? Only extends unknown[]
    ? Heard
    : Only | Heard
  : Heard;

/** Listeners may know more of what they are told than the bus does, such as which class a character is of. */
export type Listener<Heard extends unknown[]> = { hear(...data: Heard): void }['hear'];
