import type { Object3D } from 'three';
import { type Facility, facilityOn } from './Facility.ts';

/** The facility on a node, as the kind that is known to stand there. People need no class of it that way. */
export const facilityAs = <Kind extends Facility>(node: Object3D): Kind => facilityOn(node) as Kind;
