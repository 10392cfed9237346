import { AppSimpleCommand } from '../../framework/commands/appSimpleCommand';

/** The place in a start for whatever measures it. */
export class ShowStatCommand extends AppSimpleCommand {}
