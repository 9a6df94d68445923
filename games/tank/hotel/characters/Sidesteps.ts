import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript, isDestroyed } from '../../../../engine/script/life.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { HotelGuest } from './HotelGuest.ts';
import { Walking } from './Walking.ts';

/** Units from one person's middle to the other's when they pass. */
const ROOM = 1;
/** How far away people are when they begin to make room: those who meet, and those who go the same way. */
const SEES = { meeting: 2.4, along: 0.7 };
/** Nobody steps further aside than this: corridors and doors have room for it. */
const WIDEST = 0.62;
/** Share of what is missing that somebody makes up in a frame, in units at most, and what is left when it is over. */
const STEPS = { share: 0.08, most: 0.03 };
const COMES_BACK = 0.95;
/** Closer to the other's line than this, each keeps to his right. */
const IN_LINE = 0.12;
/** Frames between two looks at who is there. */
const LOOK = 20;

interface Person {
  node: Object3D;
  /** What is seen of him. Only this steps aside: the way that he goes stays as it is. */
  body: Object3D;
  isPlayer: boolean;
  isGuest: boolean;
  /** Where he was, and where he goes: nowhere while he stands. */
  x: number;
  z: number;
  dx: number;
  dz: number;
}

/** Lets people who meet in the hotel walk round one another. */
export class Sidesteps {
  private people: Person[] = [];
  private frame = 0;

  constructor(private readonly hotel: HotelDirector) {}

  update(): void {
    if (this.frame++ % LOOK === 0) this.lookRound();
    const here = this.people.filter(({ node }) => !isDestroyed(node));
    for (const person of here) follow(person);
    for (const person of here) {
      if (person.isPlayer) continue;
      const { position } = person.body;
      const wish = person.dx || person.dz ? wishOf(person, here) : 0;
      position.x = wish
        ? clamp(position.x + clamp(wish * STEPS.share, STEPS.most), WIDEST)
        : position.x * COMES_BACK;
    }
  }

  private lookRound(): void {
    const known = new Map(this.people.map((person) => [person.node, person]));
    const { owner, playerControl } = this.hotel;
    this.people = owner.children.flatMap((node) => {
      const body = childNamed(node, 'MeshNode');
      const isPlayer = node === playerControl;
      if (!body || !(isPlayer || getScript(node, Walking))) return [];
      const { x, z } = node.position;
      const isGuest = Boolean(getScript(node, HotelGuest));
      return known.get(node) ?? { node, body, isPlayer, isGuest, x, z, dx: 0, dz: 0 };
    });
  }
}

function follow(person: Person): void {
  const { x, z } = person.node.position;
  const far = Math.hypot(x - person.x, z - person.z);
  Object.assign(person, { x, z, dx: far && (x - person.x) / far, dz: far && (z - person.z) / far });
}

/** How far he wants to go to his left, or, below 0, to his right, so that nobody walks through him. */
function wishOf(me: Person, people: readonly Person[]): number {
  let wish = 0;
  for (const other of people) {
    const stands = !other.dx && !other.dz;
    // Guests who stand are in a queue or at a door, where others come close. The rest stands in the way.
    if (other !== me && !(stands && other.isGuest)) wish += stepAside(me, other);
  }
  return wish;
}

/** The same for one whom he meets, walks behind, or is followed by. */
function stepAside(me: Person, other: Person): number {
  const [x, z] = [other.x - me.x, other.z - me.z];
  const alike = me.dx * other.dx + me.dz * other.dz;
  if (Math.hypot(x, z) > (alike > 0 ? SEES.along : SEES.meeting)) return 0;
  // To the left of somebody who looks along +z lies +x.
  const aside = x * me.dz - z * me.dx + other.body.position.x * alike - me.body.position.x;
  const missing = ROOM - Math.abs(aside);
  if (missing <= 0) return 0;
  const isBehindHim = alike > 0 && x * me.dx + z * me.dz > 0;
  const toLeft = Math.abs(aside) < IN_LINE ? isBehindHim : aside < 0;
  return toLeft ? missing : -missing;
}

const clamp = (value: number, most: number) => Math.max(-most, Math.min(most, value));
