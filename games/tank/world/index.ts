// What levels and their models ask for by name.
import './effects/Fireball.ts';
import './effects/Pop.ts';
import './effects/Scatter.ts';
import './Foretaste.ts';
import './idle.ts';
import './Tumble.ts';
import './Whole.ts';
