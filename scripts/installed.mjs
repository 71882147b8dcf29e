// Ends an installation, by whomever it was begun.
import { noteInstalled } from './tasks.mjs';

noteInstalled();
