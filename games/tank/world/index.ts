// What levels and their models ask for by name.
import './effects/Fireball.ts';
import './effects/Scatter.ts';
import './Foretaste.ts';
import './Spot.ts';
import './Tumble.ts';
import './Whole.ts';
