// By these names code asks for what a layout holds. Whoever hands one on says so with its type: a test then finds
// every name that is asked for, and compares it with the layouts.

/** A part, or the way to it: `btn_men/title`. */
export type PartPath = string;
export type ControllerName = string;
export type TransitionName = string;
