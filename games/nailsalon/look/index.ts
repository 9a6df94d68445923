// What models of the nail salon are made of, and what they do by themselves. Whoever loads them imports this first.
import { rimColor } from '../../../engine/world/toy.ts';
import './Curtain.ts';
import './DropMaterial.ts';
import './FiledMaterial.ts';
import './GlossMaterial.ts';
import './LacquerMaterial.ts';
import './SkinMaterial.ts';
import './sheets.ts';
import './WetMaterial.ts';
import '../nails/Filing.ts';
import '../nails/Gleam.ts';
import '../nails/Greets.ts';
import '../nails/LaysPolish.ts';
import '../nails/NailBed.ts';
import '../nails/OldPolish.ts';
import '../nails/OnNail.ts';
import '../nails/PolishFrames.ts';
import '../nails/RunsAhead.ts';

// The salon's walls are warm.
rimColor.setRGB(1, 0.86, 0.9);
