/*
 * Reads the appointment for a system message and sends the accept, reject or cancel answer, each
 * as one HTTP call.
 */
import { call } from '../../../core/http/call';
import { path } from '../../../core/http/path';
import type { ChatAppointment } from './rules';

/**
 * The id in the key keeps entries for different ids apart.
 */
export const appointmentKey = (id: number) => ['appointment-system-message', id];

export const fetchSystemMessageAppointment = (id: number) =>
  call<ChatAppointment | null>(path`/chat/system-message/appointment/${id}`);

export const acceptAppointment = (id: number) => call(path`/appointment/${id}/accept`);
export const rejectAppointment = (id: number) => call(path`/appointment/${id}/reject`);
export const cancelAppointment = (id: number) => call(path`/appointment/${id}/cancel`);
