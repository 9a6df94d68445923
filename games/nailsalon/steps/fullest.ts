/** A place on the table: across, and along the nail. */
export interface Place {
  x: number;
  z: number;
}

/** As wide as what a tool reaches on one way along the nail. */
const LANE = 0.007;

/** The middle of what lies in the lane with the most places; nothing when there are none. */
export function fullestLane(places: Iterable<Place>): Place | undefined {
  const lanes = new Map<number, Place[]>();
  for (const place of places) {
    const lane = Math.floor(place.x / LANE);
    lanes.set(lane, [...(lanes.get(lane) ?? []), place]);
  }
  const [fullest] = [...lanes.values()].sort((one, other) => other.length - one.length);
  return fullest && { x: middle(fullest, 'x'), z: middle(fullest, 'z') };
}

const middle = (places: Place[], along: keyof Place) =>
  places.reduce((sum, place) => sum + place[along], 0) / places.length;
