/*
 * Collects from the hotel's plan the straight lines along which people and cars move, as one flat
 * list. allLegs hands the same function, go, to a helper for each kind of errand; the helpers
 * return nothing and add to the list only through go. They name the stops of a route in order, and
 * go cuts it into legs. The plan itself is only read, so arrays taken from it must be copied
 * before they are reversed.
 */
import { DESK, PARK, PORTERS, STORE, TRASH, VIP } from '../plan/lobby.ts';
import type { Spot } from '../plan/Spot.ts';
import { WINGS, type Wing } from '../plan/wings.ts';

export type Who = 'guest' | 'cleaner' | 'handyman' | 'guest of honour' | 'car';
/** Nobody turns on the way: what lies between two places is a straight line. */
export interface Leg {
  who: Who;
  what: string;
  from: Spot;
  to: Spot;
}

const between = ([x0, z0]: Spot, [x1, z1]: Spot, share: number): Spot => [
  x0 + (x1 - x0) * share,
  z0 + (z1 - z0) * share,
];

/** Every straight line that anybody walks or drives in the whole hotel. */
export function allLegs(): Leg[] {
  const legs: Leg[] = [];
  // Joins each spot to the one before it: slice drops the first, so an end's index in the
  // shortened list is its start's index in the full one. A, B, C gives A to B and B to C; a single
  // spot gives nothing.
  const go = (who: Who, what: string, ...spots: Spot[]) => {
    spots.slice(1).forEach((to, at) => {
      legs.push({ who, what, from: spots[at]!, to });
    });
  };
  receive(go);
  WINGS.forEach((wing, number) => {
    stay(go, wing, number);
    clean(go, wing);
    bringPaper(go, wing, number);
    honour(go, wing, number);
  });
  go('guest of honour', 'leaves and comes again', VIP.back, ...VIP.outPath, ...VIP.inPath, ...VIP.inPath);
  park(go);
  return legs;
}

type Go = (who: Who, what: string, ...spots: Spot[]) => void;

/**
 * The order of WINGS counts, since the way to a wing leads through those before it: number 1 gives
 * the path of wing 0, then that of wing 1. flatMap makes a new array, so wayBack may reverse it in
 * place.
 */
const wayTo = (number: number) => WINGS.slice(0, number + 1).flatMap(({ path }) => path);
const wayBack = (number: number) => wayTo(number).reverse();

function receive(go: Go): void {
  for (const { line, path } of DESK.groups) {
    line.forEach((spot, at) => {
      go('guest', 'from the street into the queue', DESK.street, spot);
      // Index 0 is the front of the queue. There line[-1] is undefined, and nobody moves up.
      const next = line[at - 1];
      if (!next) return;
      go('guest', 'queue moves up', spot, next);
      for (const share of [0.3, 0.6, 0.9])
        go('guest', 'queue moves up before he is there', between(DESK.street, spot, share), next);
    });
    go('guest', 'from the desk into the first wing', line[0]!, ...path, WINGS[0]!.path[0]!);
  }
}

function stay(go: Go, { path, rooms, toilet }: Wing, number: number): void {
  const end = path.at(-1)!;
  go('guest', 'through the wings', ...wayTo(number));
  go('guest', 'way out', ...wayBack(number), ...DESK.outPath);
  for (const { id, gate, bed, out } of rooms) {
    go('guest', `into ${id}`, end, gate, bed);
    go('guest', `out of ${id}`, bed, out, end);
    for (const spot of toilet.line) go('guest', `from ${id} to the toilets`, out, spot);
  }
  toilet.line.forEach((spot, at) => {
    if (at > 0) go('guest', `queue of ${toilet.id} moves up`, spot, toilet.line[at - 1]!);
  });
  for (const { check, stand } of toilet.cubicles)
    go('guest', `cubicle of ${toilet.id}`, toilet.line[0]!, check, stand, check, toilet.out, end);
}

function clean(go: Go, { rooms, post }: Wing): void {
  for (const room of rooms) {
    for (const home of post.stand) {
      go('cleaner', `to ${room.id}`, home, room.gate);
      go('cleaner', `home from ${room.id}`, room.out, home);
    }
    for (const next of rooms)
      if (next !== room) go('cleaner', `from ${room.id} to ${next.id}`, room.out, next.gate);
    const tour = room.props.flatMap(({ path, check }) => [...path, check]);
    go('cleaner', `round of ${room.id}`, room.gate, ...tour, room.out);
  }
}

function bringPaper(go: Go, { toilet }: Wing, number: number): void {
  const { corridor, yard, storeDoor, back, homes, gallery } = PORTERS;
  const { id, entrance, cubicles } = toilet;
  const home = homes[number]!;
  // The last leg to the entrance runs along one axis. In the first two wings it leaves x = 0 at
  // the entrance's own z; in later ones it leaves the gallery's z at the entrance's own x.
  const turn: Spot[] = number < 2 ? [[0, entrance[1]]] : [gallery, [entrance[0], gallery[1]]];
  const turnBack = [...turn].reverse();
  for (const { paper } of cubicles) {
    go('handyman', `paper for ${id}`, entrance, paper, entrance);
    for (const other of cubicles)
      if (other.paper !== paper) go('handyman', `next cubicle of ${id}`, paper, other.paper);
  }
  go('handyman', 'from home to the rack', home, yard, storeDoor, STORE.ring, storeDoor, back, corridor);
  go('handyman', `to ${id}`, corridor, ...turn, entrance);
  go('handyman', `from ${id}`, entrance, ...turnBack, corridor, TRASH.ring, home);
  go('handyman', 'straight home', corridor, home);
  for (const share of [0.25, 0.5, 0.75]) {
    go('handyman', 'called back', between(home, yard, share), home);
    go('handyman', 'called back', between(back, corridor, share), home);
    go('handyman', 'called back', between(storeDoor, STORE.ring, share), storeDoor);
    go('handyman', 'called back', between(corridor, turn[0]!, share), corridor);
    // turnBack starts with the corner that he passed last, so this adds one leg in the first two
    // wings and two in later ones.
    go('handyman', 'called back', between(turn.at(-1)!, entrance, share), ...turnBack);
  }
}

function honour(go: Go, { rooms }: Wing, number: number): void {
  for (const { id, gate, bed, out } of rooms)
    go(
      'guest of honour',
      `to ${id} and back`,
      ...[VIP.inPath.at(-1)!, VIP.toWings, ...wayTo(number), gate, bed],
      ...[out, ...wayBack(number), VIP.toWings, VIP.back],
    );
}

function park(go: Go): void {
  for (const { line } of PARK.groups) {
    for (const spot of line) go('car', 'from the street to the barrier', PARK.street, spot);
    // Cars move up towards index 0, so the line is taken from its last place: three places give 2
    // to 1, 1 to 0, and 0 to the end.
    go('car', 'moves up, and into the garage', ...[...line].reverse(), PARK.end);
  }
}
