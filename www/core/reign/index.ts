import './record'
