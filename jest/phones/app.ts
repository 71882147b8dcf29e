// What a phone of a simulation does with the app's chat.
export * from '../../app/chat/bootstrap';
export * from '../../app/chat/canSend';
export * from '../../app/chat/delivery/outbox';
export * from '../../app/chat/delivery/sendMessage';
export * from '../../app/chat/delivery/state';
export * from '../../app/chat/messageRules';
export * from '../../app/chat/messagesOf';
export * from '../../app/chat/room/reactions/askToDelete';
export * from '../../app/chat/room/reactions/react';
export * from '../../app/chat/roomOf';
export * from '../../app/chat/socket/focus';
export * from '../../app/chat/socket/receipts';
export * from '../../app/chat/socket/SocketClient';
export * from '../../app/core/session/endSession';
export * from '../../app/core/store';
