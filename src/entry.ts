// Reloading changed code in the browser needs this first.
import '@expo/metro-runtime';
import './start';
