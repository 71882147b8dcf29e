import { type ChatMessage, chatActions, store } from '../../core/store';
import { updateMessages } from '../api';
import { setChats } from '../bootstrap';
