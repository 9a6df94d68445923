/** The page of a game that is still being made. It says so, and leads back to the hall. */
import { addFonts } from '../look/fonts.ts';
import { games } from '../look/games.ts';
import { blocks, outlined } from '../look/markup.ts';
import './soon.css';

const root = new URL('../../', document.baseURI).href;
const game = games.find(({ folder }) => location.href.startsWith(root + folder))!;

addFonts(root);
document.body.className = game.look;
document.body.innerHTML = `<main class="frame soon">
  ${blocks('马上就来', ['red', 'yellow', 'green', 'blue'])}
  ${game.picture}
  <h2 class="title">${outlined(game.name)}</h2>
  <p>积木还没搭完,先去玩玩别的吧!</p>
  <button class="toy play title" onclick="h5back()">${outlined('回大厅')}</button>
</main>`;
